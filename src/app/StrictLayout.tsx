import type { ReactNode } from 'react';
import { experimental_LayoutConformance as LayoutConformance } from 'react-native';

/**
 * Lays the app out as a browser does. By itself React Native keeps to old faults: what may grow within a shape that isn't
 * stretched grows as high as its page, and the rest of the page lies beyond its end.
 */
export const StrictLayout = ({ children }: { children: ReactNode }) => (
  <LayoutConformance mode="strict">{children}</LayoutConformance>
);
