import type { Box, Element, Place, Screen } from './startScreen';
import { fittedTo, roomIn, runsOf } from './texts';

type Point = [x: number, y: number];
/** A scroll view: where it is seen, and how far what it holds moves to show its beginning and its end. */
type Scroll = { view: Box; moves: [Point, Point] };
type Around = {
  /** Where something can be seen, if need be after scrolling. */
  room: Box;
  /** Where it can without. */
  window: Box;
  holders: Element[];
  /** The innermost first: it moves with those around it. */
  scrolls: Scroll[];
};
type Shown = Around & { element: Element; place: Place };

/** What rounding may take away, in points. */
const SLACK = 1;
/** As in `FittedText.web.tsx`. */
const SMALLEST = 0.7;

const common = (one: Box, other: Box): Box => {
  const [x, y] = [Math.max(one.x, other.x), Math.max(one.y, other.y)];
  return {
    x,
    y,
    width: Math.min(one.x + one.width, other.x + other.width) - x,
    height: Math.min(one.y + one.height, other.y + other.height) - y,
  };
};
const holds = ({ x, y, width, height }: Box, [left, top]: Point) =>
  left > x && left < x + width && top > y && top < y + height;

const nearest = ({ x, y, width, height }: Box, [left, top]: Point): Point => [
  Math.min(Math.max(left, x + SLACK), x + width - SLACK),
  Math.min(Math.max(top, y + SLACK), y + height - SLACK),
];

const textOf = (element: Element) => {
  if (element.name !== 'RCTText') return '';
  const texts = runsOf(element).map(({ text }) => text);
  return texts.join('').trim();
};
const nameOf = (element: Element): string =>
  element.props.accessibilityLabel || textOf(element) || element.children.map(nameOf).find(Boolean) || '';
const isPressed = ({ name, props }: Element) =>
  Boolean(props.onClick) || name === 'AndroidTextInput' || name === 'AndroidSwitch';
const isNumber = ({ name, props }: Element) =>
  name === 'AndroidTextInput' && Boolean(props.text) && /^numeric|-pad$/.test(props.keyboardType);
const isOpaque = ({ props: { backgroundColor } }: Element) =>
  typeof backgroundColor === 'number' && backgroundColor >>> 24 === 255;

/** Of pages that lie on one another, the one on top. */
export const seenIn = ({ name, children }: Element) => {
  if (name === 'RNSScreenStack') return children.slice(-1);
  if (name === 'RNSScreenContainer') return children.filter(({ props }) => props.activityState).slice(-1);
  return children;
};

/** In the order in which they are drawn. */
const layersIn = (element: Element) =>
  [...seenIn(element)].sort((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));

/** What is drawn on the screen, the topmost last. Where a sheet is open, no more than what lies in it. */
const shownIn = (drawn: Element[], places: Map<number, Place>, screen: Box) => {
  const shown: Shown[] = [];
  const look = (element: Element, around: Around) => {
    const { name, props, children, tag } = element;
    const place = places.get(tag);
    if (!place || props.display === 'none' || props.opacity === 0) return;
    shown.push({ element, place, ...around });
    const inner = { ...around, holders: [...around.holders, element] };
    const content = places.get(children[0]?.tag ?? 0)?.onScreen;
    if (name === 'RCTModalHostView') [inner.room, inner.window] = [screen, screen];
    else if (name.endsWith('ScrollView') && content) {
      const view = common(place.onScreen, around.room);
      const [wide, high] = props.horizontal
        ? [Math.max(content.width, view.width), view.height]
        : [view.width, Math.max(content.height, view.height)];
      const start: Point = [view.x - content.x, view.y - content.y];
      const end: Point = [start[0] + view.width - wide, start[1] + view.height - high];
      inner.room = { x: content.x, y: content.y, width: wide, height: high };
      inner.window = common(place.onScreen, around.window);
      inner.scrolls = [{ view, moves: [start, end] }, ...around.scrolls];
    } else if (props.overflow === 'hidden') {
      inner.room = common(place.onScreen, around.room);
      inner.window = common(place.onScreen, around.window);
    }
    for (const child of layersIn(element)) look(child, inner);
  };
  for (const element of drawn) look(element, { room: screen, window: screen, holders: [], scrolls: [] });
  const sheet = shown.findLast(({ element }) => element.name === 'RCTModalHostView');
  return sheet ? shown.filter(({ holders }) => holders.includes(sheet.element)) : shown;
};

/** Whether it lies on another's middle, wherever the page is scrolled to. */
const covers = (cover: Shown, { element, place, scrolls, holders }: Shown) => {
  if (cover.holders.includes(element) || holders.includes(cover.element)) return false;
  const isInTheWay = textOf(element) ? textOf(cover.element) : isPressed(cover.element);
  if (!isInTheWay && !isOpaque(cover.element)) return false;
  const { x, y, width, height } = place.onScreen;
  const scrollsAlike = cover.scrolls.every((scroll) => scrolls.includes(scroll));
  const area = common(cover.place.onScreen, scrollsAlike ? cover.room : cover.window);
  const apart = scrolls.filter((scroll) => !cover.scrolls.includes(scroll));
  return [0, 1].every((end) => {
    let middle: Point = [x + width / 2, y + height / 2];
    for (const { view, moves } of apart) {
      const [across, down] = moves[end]!;
      middle = nearest(view, [middle[0] + across, middle[1] + down]);
    }
    return holds(area, middle);
  });
};

/** What a member can't read or press where it lies. */
export const outOfReach = (drawn: Element[], { width, height, layOut, measureText }: Screen) => {
  const shown = shownIn(drawn, layOut(drawn), { x: 0, y: 0, width, height });
  const faultOf = (one: Shown, index: number) => {
    const { element, place, room } = one;
    const { inside, onScreen } = place;
    const isText = textOf(element) !== '';
    if (!isText && !isPressed(element)) return;
    if (inside.width < SLACK || inside.height < SLACK) return 'has no size';
    const seen = common(onScreen, room);
    // Of what is pressed, the half will do.
    const part = isText ? 1 : 0.5;
    if (seen.width < part * onScreen.width - SLACK || seen.height < part * onScreen.height - SLACK) {
      return 'lies where no scrolling leads';
    }
    // What fills the screen is pressed beside all that lies on it.
    if (onScreen.width > width - SLACK && onScreen.height > height - SLACK) return;
    const cover = shown.slice(index + 1).find((other) => covers(other, one));
    if (cover) return `lies under "${nameOf(cover.element) || cover.element.name}"`;
    const own = roomIn(element, inside);
    // Of a sentence the member sees where they write. A number that has lost a digit is another one.
    if (isNumber(element) && measureText(element, Infinity).width > own.width + SLACK) return 'is cut';
    if (!isText) return;
    const scale = fittedTo(own.width + SLACK, element, measureText);
    if (scale < SMALLEST) return 'is too small to read';
    const { height: needed, breaksWord } = measureText(element, (own.width + SLACK) / scale);
    if (breaksWord) return 'breaks a word';
    // What shrinks does so for its height, too.
    if (!element.props.adjustsFontSizeToFit && needed > own.height + SLACK) return 'is cut';
  };
  return shown.flatMap((one, index) => {
    const fault = faultOf(one, index);
    return fault ? [`"${nameOf(one.element)}" ${fault}`] : [];
  });
};
