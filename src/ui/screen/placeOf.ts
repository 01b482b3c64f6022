import type { HostInstance, ViewStyle } from 'react-native';

/** None while another page lies over it: in a browser, everything is then at the top and without a size. */
export const placeOf = (view: HostInstance | null | undefined) => {
  const place = view?.getBoundingClientRect?.();
  return place?.width ? place : undefined;
};

/** A browser moves a list on by itself, but only at times: with what the app does, that would be too far. */
export const LEFT_ALONE = { overflowAnchor: 'none' } as ViewStyle;
