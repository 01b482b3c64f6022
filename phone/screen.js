// The phone's screen, which keeps what React Native draws.
((global) => {
  const { phone } = global;
  const copy = (node, children, props) => ({ ...node, children, props: { ...node.props, ...props } });
  const PLACE = [0, 0, 390, 844];
  /** What members read, also in a chart or an empty field, and what is read to them. */
  const WORDS = ['text', 'content', 'placeholder', 'accessibilityLabel', 'accessibilityHint'];
  /** What is drawn into each root. */
  const drawn = new Map();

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
      phone.onDrawn?.();
    },
    registerEventHandler() {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
    getRelativeLayoutMetrics: () => ({ left: 0, top: 0, width: 390, height: 844 }),
    getBoundingClientRect: () => PLACE,
    measure: (_node, answer) => setTimeout(() => answer(...PLACE, 0, 0)),
    measureInWindow: (_node, answer) => setTimeout(() => answer(...PLACE)),
    measureLayout: (_node, _other, _fail, answer) => setTimeout(() => answer(...PLACE)),
    setNativeProps() {},
    dispatchCommand() {},
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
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
  const propsOf = (label, listener) => {
    const found = everything()
      .filter(({ props }) => props.accessibilityLabel === label)
      .map(({ handle }) => handle.stateNode.canonical.currentProps)
      .filter((props) => props[listener]);
    if (!found.length) throw new Error(`Nothing on the screen is called "${label}"`);
    return found[found.length - 1];
  };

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
    const target = { measure: (answer) => answer(...PLACE, 0, 0) };
    propsOf(label, 'onClick').onClick({ nativeEvent: {}, target, currentTarget: target });
  };
  phone.type = (label, text) => {
    propsOf(label, 'onChange').onChange({ nativeEvent: { text, eventCount: 1 } });
  };
})(globalThis);
