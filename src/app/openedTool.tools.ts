import { Gallery } from '../ui/gallery/Gallery';
import type { openedTool as OpenedTool } from './openedTool';

export const openedTool: typeof OpenedTool = () =>
  globalThis.location?.pathname === '/gallery' ? Gallery : undefined;
