import { type CompositeNavigationProp, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { MoreRoutes, ProgressRoutes } from '../../navigation/tabRoutes';

/** Within the section, and to what lies above it in the More tab. */
export type ProgressNavigation = CompositeNavigationProp<
  NativeStackNavigationProp<ProgressRoutes>,
  NativeStackNavigationProp<MoreRoutes>
>;

export const useProgressNavigation = () => useNavigation<ProgressNavigation>();
