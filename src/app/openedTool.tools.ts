import type { ComponentType } from 'react';
import { Gallery } from '../ui/gallery/Gallery';
import { WidgetTool } from '../widget/WidgetTool';
import type { openedTool as OpenedTool } from './openedTool';

export const openedTool: typeof OpenedTool = (): ComponentType | undefined => {
  switch (globalThis.location?.pathname) {
    case '/gallery':
      return Gallery;
    case '/widget':
      return WidgetTool;
  }
};
