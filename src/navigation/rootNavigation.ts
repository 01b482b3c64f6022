import { createNavigationContainerRef } from '@react-navigation/native';
import type { RootRoutes } from './routes';

/** Navigates from outside the screens; every container that the root navigator builds is given it. */
export const rootNavigation = createNavigationContainerRef<RootRoutes>();
