import { Platform } from 'react-native';

/** A computer, which has a keyboard of its own, too. */
export const hasMouse = Platform.OS === 'web' && matchMedia('(pointer: fine)').matches;
