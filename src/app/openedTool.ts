import type { ComponentType } from 'react';

/** What stands at the browser's address in place of the app. A release has nothing of the kind. */
export const openedTool = (): ComponentType | undefined => undefined;
