import type { LoadFonts } from './fonts';

// The page declares the faces and fetches those of the first screen along with the script.
const FIRST_SCREEN = ['Inter_400Regular', 'Inter_600SemiBold', 'Inter_700Bold'];
const LATER = ['Inter_500Medium', 'Inter_800ExtraBold'];
const LONGEST_WAIT_MS = 3000;

const load = (faces: string[]) =>
  Promise.allSettled(faces.map((face) => document.fonts.load(`16px ${face}`)));

export const loadFonts: LoadFonts = async () => {
  const waited = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_MS));
  await Promise.race([load(FIRST_SCREEN), waited]);
  void load(LATER);
};
