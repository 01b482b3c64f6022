import { Platform } from 'react-native';

/** A phone's field grows with its lines; React Native's types don't know that a browser's can, too. */
export const growing: object | undefined = Platform.OS === 'web' ? { fieldSizing: 'content' } : undefined;
