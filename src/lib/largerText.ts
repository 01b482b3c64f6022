import { createLocalFlag } from './createLocalFlag';

/** Whether texts follow the phone's own text size. They do until somebody says otherwise. */
export const largerText = createLocalFlag('vantorel.setting.largerText');
