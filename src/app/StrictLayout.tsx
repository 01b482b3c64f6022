import type { ReactNode } from 'react';
import { experimental_LayoutConformance as LayoutConformance } from 'react-native';

/**
 * Lays the app out as a browser does. By itself React Native keeps to old faults: what may grow within a shape that isn't
 * stretched, as in each button, grew as high as its page, and the rest of the page lay beyond its end.
 */
export const StrictLayout = ({ children }: { children: ReactNode }) => (
  <LayoutConformance mode="strict">{children}</LayoutConformance>
);
