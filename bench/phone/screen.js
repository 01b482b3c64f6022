// The phone's screen, which keeps what React Native draws, and tells when the wanted text stands.
((global) => {
  const { phone } = global;
  const textOf = ({ name, props, children }) =>
    name === 'RCTRawText' ? props.text : children.map(textOf).join('\n');
  const copy = (node, children, props) => ({ ...node, children, props: { ...node.props, ...props } });
  const PLACE = [0, 0, 390, 844];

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
    completeRoot(_root, set) {
      const text = set.map(textOf).join('\n').trim();
      if (!text.includes(phone.wanted) || !text) return;
      // Long enough to be handed on at once.
      print(`STANDS${' '.repeat(5000)}`);
      phone.end();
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
    setNativeProps() {},
    dispatchCommand() {},
    setIsJSResponder() {},
  };
})(globalThis);
