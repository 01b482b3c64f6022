import { loadAsync } from 'expo-font';

/** Resolves once text can be drawn as designed, or never will be: a missing face must not keep the app shut. */
export type LoadFonts = () => Promise<void>;

export const loadFonts: LoadFonts = () =>
  loadAsync({
    Inter_400Regular: require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
    Inter_500Medium: require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
    Inter_600SemiBold: require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
    Inter_700Bold: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
    Inter_800ExtraBold: require('@expo-google-fonts/inter/800ExtraBold/Inter_800ExtraBold.ttf'),
  }).catch(() => {});
