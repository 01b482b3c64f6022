// The phone's screen, which keeps what React Native draws.
((global) => {
  const { phone } = global;
  const copy = (node, children, props) => ({ ...node, children, props: { ...node.props, ...props } });
  const FRAME_MS = 16;
  /** What members read, also in a chart or an empty field, and what is read to them. */
  const WORDS = ['text', 'content', 'placeholder', 'accessibilityLabel', 'accessibilityHint'];
  /** What is drawn into each root. */
  const drawn = new Map();
  const { width, height, layOut } = phone.screen;
  const screen = { x: 0, y: 0, width, height };
  /** Where it lies, by its tags. Worked out only when somebody asks. */
  let places;
  /** Where the app was told that it lies. */
  let told = new Map();
  let isTelling = false;

  const placeOf = (node) => {
    places ??= layOut?.(phone.drawn()) ?? new Map();
    return places.get(node.tag) ?? { inside: screen, onScreen: screen };
  };
  const onScreen = (node) => {
    const { x, y, width, height } = placeOf(node).onScreen;
    return [x, y, width, height];
  };
  const measure = (node) => {
    const { inside, onScreen } = placeOf(node);
    return [inside.x, inside.y, onScreen.width, onScreen.height, onScreen.x, onScreen.y];
  };
  const tellLayouts = () => {
    const before = told;
    told = new Map();
    isTelling = false;
    for (const node of everything().filter(({ props }) => props.onLayout)) {
      const layout = placeOf(node).inside;
      told.set(node.tag, JSON.stringify(layout));
      if (told.get(node.tag) !== before.get(node.tag)) phone.tell(node.handle, 'topLayout', { layout });
    }
  };

  global.nativeFabricUIManager = {
    createNode: (tag, name, _root, props, handle) => ({
      tag,
      name,
      props: props ?? {},
      handle,
      children: [],
    }),
    cloneNode: (node) => copy(node, node.children),
    cloneNodeWithNewChildren: (node, children = []) => copy(node, children),
    cloneNodeWithNewProps: (node, props) => copy(node, node.children, props),
    cloneNodeWithNewChildrenAndProps: (node, ...given) =>
      Array.isArray(given[0]) ? copy(node, ...given) : copy(node, [], given[0]),
    createChildSet: () => [],
    appendChild(parent, child) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => set.push(child),
    completeRoot(root, set) {
      drawn.set(root, set);
      places = undefined;
      if (layOut && !isTelling) setTimeout(tellLayouts, FRAME_MS);
      isTelling = true;
      phone.onDrawn?.();
    },
    registerEventHandler(tell) {
      phone.tell = tell;
    },
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
    setNativeProps() {},
    dispatchCommand() {},
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
  };

  /** What React Native answers when the app asks where something lies. */
  phone.places = {
    getBoundingClientRect: onScreen,
    measure: (node, answer) => setTimeout(() => answer(...measure(node))),
    measureInWindow: (node, answer) => setTimeout(() => answer(...onScreen(node))),
    measureLayout(node, other, _fail, answer) {
      const [[left, top, wide, high], [otherLeft, otherTop]] = [onScreen(node), onScreen(other)];
      setTimeout(() => answer(left - otherLeft, top - otherTop, wide, high));
    },
  };

  const everything = () => {
    const found = [];
    const add = (node) => {
      found.push(node);
      node.children.forEach(add);
    };
    for (const set of drawn.values()) set.forEach(add);
    return found;
  };
  /** What lies on top comes last. */
  const tellOf = (label, listener, nativeEvent) => {
    const able = everything()
      .filter(({ props }) => props.accessibilityLabel)
      .filter(({ handle }) => handle.stateNode.canonical.currentProps[listener]);
    const found = able.filter(({ props }) => props.accessibilityLabel === label);
    if (!found.length) {
      const others = able.map(({ props }) => props.accessibilityLabel).join(' | ');
      throw new Error(`Nothing on the screen is called "${label}", but there is: ${others}`);
    }
    const node = found[found.length - 1];
    const target = { measure: (answer) => answer(...measure(node)) };
    node.handle.stateNode.canonical.currentProps[listener]({ nativeEvent, target, currentTarget: target });
  };

  phone.drawn = () => [...drawn.values()].flat();

  /** Each piece of text, also of pages that lie beneath. */
  phone.texts = () =>
    everything()
      .filter(({ name }) => name === 'RCTRawText')
      .map(({ props }) => props.text);
  /** The same, with all that is read in other places or aloud. */
  phone.words = () =>
    everything()
      .flatMap(({ props }) => WORDS.map((name) => props[name]))
      .filter((text) => typeof text === 'string');
  phone.press = (label) => {
    const answer = phone.answers?.[label];
    if (!answer) return tellOf(label, 'onClick', {});
    phone.answers = undefined;
    answer();
  };
  phone.type = (label, text) => tellOf(label, 'onChange', { text, eventCount: 1 });
})(globalThis);
