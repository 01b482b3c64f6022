import { Platform, type ViewStyle } from 'react-native';

const browserStyle = (touchAction: 'none' | 'pan-x' | 'pan-y'): ViewStyle | undefined => {
  // React Native's types don't know what only a browser does.
  const style: object = { touchAction, userSelect: 'none', outlineStyle: 'none' };
  return Platform.OS === 'web' ? style : undefined;
};

/**
 * What a browser is to leave undone on a control that is dragged and draws its own focus: scrolling the page,
 * selecting text, an outline.
 */
export const dragArea = {
  anyDirection: browserStyle('none'),
  upAndDown: browserStyle('pan-x'),
  sideways: browserStyle('pan-y'),
};
