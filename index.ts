import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { openedTool } from './src/app/openedTool';

registerRootComponent(openedTool() ?? App);
