import {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import { startTexts } from './texts';

// biome-ignore lint/suspicious/noExplicitAny: each element has others.
export type Props = Record<string, any>;
/** Of what React Native draws. */
export type Element = { tag: number; name: string; props: Props; children: Element[] };
export type Box = { x: number; y: number; width: number; height: number };
/** In what it lies in, and on the screen. */
export type Place = { inside: Box; onScreen: Box };
/**
 * `letters` is how much larger than usual the phone is set to show them. `withOldFaults` leaves out the app's `StrictLayout`, which
 * is an experiment of React Native's.
 */
type Look = { width: number; height: number; letters: number; dark?: boolean; withOldFaults?: boolean };
export type Screen = Awaited<ReturnType<typeof startScreen>>;

/** To a point. */
const PIXELS = 3;
const inPixels = (length: number) => Math.ceil(length * PIXELS) / PIXELS;

const inWords = <Words extends object>(words: Words, value: string) =>
  words[
    value.replace(/(^|-)\w/g, (start) => start.slice(-1).toUpperCase()) as keyof Words
  ] as Words[keyof Words];

// biome-ignore lint/suspicious/noExplicitAny: what each takes React Native has checked.
const setters: Record<string, (node: Node, value: any) => void> = {
  alignContent: (node, value) => node.setAlignContent(inWords(Align, value)),
  alignItems: (node, value) => node.setAlignItems(inWords(Align, value)),
  alignSelf: (node, value) => node.setAlignSelf(inWords(Align, value)),
  aspectRatio: (node, value) => node.setAspectRatio(value),
  bottom: (node, value) => node.setPosition(Edge.Bottom, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
  display: (node, value) => node.setDisplay(inWords(Display, value)),
  flex: (node, value) => node.setFlex(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  flexDirection: (node, value) => node.setFlexDirection(inWords(FlexDirection, value)),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexWrap: (node, value) => node.setFlexWrap(value === 'nowrap' ? Wrap.NoWrap : inWords(Wrap, value)),
  gap: (node, value) => node.setGap(Gutter.All, value),
  height: (node, value) => node.setHeight(value),
  inset: (node, value) => node.setPosition(Edge.All, value),
  justifyContent: (node, value) => node.setJustifyContent(inWords(Justify, value)),
  left: (node, value) => node.setPosition(Edge.Left, value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  overflow: (node, value) => node.setOverflow(inWords(Overflow, value)),
  position: (node, value) => node.setPositionType(inWords(PositionType, value)),
  right: (node, value) => node.setPosition(Edge.Right, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  top: (node, value) => node.setPosition(Edge.Top, value),
  width: (node, value) => node.setWidth(value),
};
for (const [side, edge] of Object.entries(Edge)) {
  if (typeof edge === 'string') continue;
  const name = side === 'All' ? '' : side;
  setters[`margin${name}`] = (node, value) => node.setMargin(edge, value);
  setters[`padding${name}`] = (node, value) => node.setPadding(edge, value);
  setters[`border${name}Width`] = (node, value) => node.setBorder(edge, value);
}

/** What lies at `place` within an element lies at `start + scale * place` on the screen. */
type Axis = { start: number; scale: number };
const WHOLE: Axis = { start: 0, scale: 1 };

/** Of an element that begins at `place` and is as long as `length` before it is transformed. */
const axisWithin = (around: Axis, name: 'X' | 'Y', props: Props, place: number, length: number): Axis => {
  let [moved, scale] = [0, 1];
  for (const [kind, value] of (props.transform ?? []).flatMap(Object.entries)) {
    if (kind === `translate${name}`) moved += scale * value;
    if (kind === 'scale' || kind === `scale${name}`) scale *= value;
  }
  const origin = props.transformOrigin?.[name === 'X' ? 0 : 1] ?? '50%';
  const fixed = typeof origin === 'number' ? origin : (Number.parseFloat(origin) / 100) * length;
  return {
    start: around.start + around.scale * (place + fixed + moved - scale * fixed),
    scale: around.scale * scale,
  };
};
const spanOf = ({ start, scale }: Axis, length: number) =>
  [Math.min(start, start + scale * length), Math.abs(scale * length)] as const;

/** Android's theme leaves room around a typed text where the app says nothing about it. */
const paddingOfField = ({
  padding,
  paddingHorizontal,
  paddingVertical,
  paddingTop,
  paddingBottom,
}: Props) => ({
  paddingHorizontal: paddingHorizontal ?? padding ?? 4,
  paddingTop: paddingTop ?? paddingVertical ?? padding ?? 10,
  paddingBottom: paddingBottom ?? paddingVertical ?? padding ?? 11,
});

/** A screen on which all lies where React Native puts it on a phone, by the same engine with the same settings. */
export const startScreen = async (size: Look) => {
  const [yoga, measureText] = await Promise.all([loadYoga(), startTexts(size.letters)]);
  const configFor = (errata: Errata) => {
    const config = yoga.Config.create();
    config.setErrata(errata);
    config.setPointScaleFactor(PIXELS);
    return config;
  };
  /** By itself React Native keeps to old faults of the engine, on which apps may rely. */
  const configs = { compatibility: configFor(Errata.All), strict: configFor(Errata.None) };

  /** `height` is another one for pictures, which show pages as long as they are. */
  const layOut = (drawn: Element[], height = size.height) => {
    const whole = { width: size.width, height };
    /** What elements have on a phone without the app. */
    const own: Record<string, (props: Props) => Props> = {
      AndroidSwitch: () => ({ width: 47, height: 27 }),
      AndroidTextInput: paddingOfField,
      RCTModalHostView: () => ({ ...whole, position: 'absolute' }),
    };
    const nodes = new Map<Element, Node>();
    const build = (element: Element, around: keyof typeof configs) => {
      const { name, props, children } = element;
      const mode: typeof around = name === 'LayoutConformance' && !size.withOldFaults ? props.mode : around;
      const node = yoga.Node.create(configs[mode]);
      nodes.set(element, node);
      for (const [key, value] of Object.entries({ ...props, ...own[name]?.(props) })) {
        if (value !== null && value !== undefined) setters[key]?.(node, value);
      }
      if (name === 'RCTText' || name === 'AndroidTextInput') {
        node.setMeasureFunc((width, widthMode, most, heightMode) => {
          const text = measureText(element, widthMode === MeasureMode.Undefined ? Infinity : width);
          const high = inPixels(text.height);
          return {
            width: inPixels(text.width),
            height: heightMode === MeasureMode.Undefined ? high : Math.min(high, most),
          };
        });
      } else if (!name.startsWith('RNSVG')) {
        for (const [index, child] of children.entries()) node.insertChild(build(child, mode), index);
      }
      return node;
    };
    const screen = { tag: 0, name: 'RCTView', props: whole, children: drawn };
    const root = build(screen, 'compatibility');
    root.calculateLayout(size.width, height, Direction.LTR);

    const places = new Map<number, Place>();
    const note = (element: Element, across: Axis, down: Axis) => {
      const layout = nodes.get(element)?.getComputedLayout();
      if (!layout) return;
      const { left: x, top: y, width, height } = layout;
      const { name, props, children, tag } = element;
      // A sheet has a window of its own.
      const isSheet = name === 'RCTModalHostView';
      const ownAcross = isSheet ? WHOLE : axisWithin(across, 'X', props, x, width);
      const ownDown = isSheet ? WHOLE : axisWithin(down, 'Y', props, y, height);
      const [left, wide] = spanOf(ownAcross, width);
      const [top, high] = spanOf(ownDown, height);
      places.set(tag, {
        inside: { x, y, width, height },
        onScreen: { x: left, y: top, width: wide, height: high },
      });
      for (const child of children) note(child, ownAcross, ownDown);
    };
    note(screen, WHOLE, WHOLE);
    root.freeRecursive();
    return places;
  };
  return { ...size, layOut, measureText };
};
