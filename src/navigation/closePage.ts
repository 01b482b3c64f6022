import { type NavigationAction, StackActions } from '@react-navigation/native';

type Navigation = {
  getState(): { key: string; type: string; routes: readonly { key: string }[] };
  dispatch(action: NavigationAction): void;
  isFocused(): boolean;
  goBack(): void;
  getParent(): Navigation | undefined;
};
type Page = { navigation: Navigation; route: { key: string } };

/**
 * Puts another page in the place of one whose answer has come, also behind another tab or beneath what a notice has opened:
 * whoever came back to it would send the same again. Nobody is moved.
 */
export const replacePage = ({ navigation, route }: Page, action: NavigationAction) => {
  const { key, routes } = navigation.getState();
  const isOpen = routes.some((each) => each.key === route.key);
  if (isOpen) navigation.dispatch({ ...action, source: route.key, target: key });
};

/** The same for a page that only closes. */
export const closePage = ({ navigation, route }: Page) => {
  if (navigation.isFocused()) return navigation.goBack();
  if (navigation.getState().routes[0]?.key !== route.key)
    return replacePage({ navigation, route }, StackActions.pop());
  // The first page of a section takes the section with it, from which this action comes.
  const around = navigation.getParent();
  const stack = around?.getState();
  if (stack?.type === 'stack') around?.dispatch({ ...StackActions.pop(), target: stack.key });
};
