type Screen = {
  navigation: { getState(): { routes: readonly { key: string }[] } };
  route: { key: string };
};

/**
 * Whether a screen is still the last one of its stack. An answer that comes after the member has left it
 * must not move them.
 */
export const isOnTop = ({ navigation, route }: Screen) =>
  navigation.getState().routes.at(-1)?.key === route.key;
