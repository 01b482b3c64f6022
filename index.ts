import { registerRootComponent } from 'expo';
import { Platform } from 'react-native';
import { App } from './src/app/App';
import { openedTool } from './src/app/openedTool';

const register = () => registerRootComponent(openedTool() ?? App);

// Errors that libraries catch as the app starts carry a stack trace, for which a browser reads the whole script once
// more, unless the script has ended by then. A phone looks for the app as soon as its script has run.
if (Platform.OS === 'web') queueMicrotask(register);
else register();
