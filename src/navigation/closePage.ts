import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';

type Navigation = {
  getState(): NavigationState;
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
  const state = navigation.getState();
  const [first, ...others] = state.routes;
  if (first?.key !== route.key) return replacePage({ navigation, route }, StackActions.pop());
  if (others.length > 0) {
    // Pages that were opened from another tab lie on it, and no stack pops its first one.
    const rest = CommonActions.reset({ ...state, routes: others, index: others.length - 1 });
    return navigation.dispatch({ ...rest, target: state.key });
  }
  // The only page of a section takes the section with it, from which this action comes.
  const around = navigation.getParent();
  const stack = around?.getState();
  if (stack?.type === 'stack') around?.dispatch({ ...StackActions.pop(), target: stack.key });
};
