import { registerRootComponent } from 'expo';
import { Platform } from 'react-native';
import { unstable_forceFrameRate } from 'scheduler';
import { App } from './src/app/App';
import { openedTool } from './src/app/openedTool';
import { homeScreenWidget } from './src/platform/homeScreenWidget';
import { widgetTaskHandler } from './src/widget/widgetTaskHandler';

const register = () => {
  registerRootComponent(openedTool() ?? App);
  // It is loaded when the home screen first asks for it.
  homeScreenWidget.onEvent((event) => widgetTaskHandler(event));
};

// Errors that libraries catch as the app starts carry a stack trace, for which a browser reads the whole script once
// more, unless the script has ended by then. A phone looks for the app as soon as its script has run.
if (Platform.OS === 'web') {
  // React draws a new page in steps, and lets taps through between them. In a browser, steps of its usual 5 ms spend most
  // of the time on the frames between them: on a slow computer the page came three times as late.
  unstable_forceFrameRate(12);
  queueMicrotask(register);
} else register();
