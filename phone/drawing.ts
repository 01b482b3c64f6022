import { seenIn } from './outOfReach';
import type { Element, Props, Screen } from './startScreen';
import { enlargedBy, fittedTo, isLine, roomIn, runsOf } from './texts';

const SVG_TAGS: Record<string, string> = { Group: 'g', SvgViewAndroid: 'svg', TSpan: 'tspan' };
const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];
/** Of an element's props, those that a browser draws alike. */
const LOOK = /^(backgroundColor|border\w*(Color|Radius|Width|Style)|opacity|overflow|zIndex)$/;
const PLAIN_NUMBERS = /^(opacity|zIndex)$/;

const escaped = (text: unknown) => String(text).replace(/[&<"]/g, (letter) => `&#${letter.charCodeAt(0)};`);
const inCss = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/** Android writes how opaque a colour is in front. */
const colorOf = (value: unknown) => {
  if (typeof value !== 'number') return String(value);
  const digits = (value >>> 0).toString(16).padStart(8, '0');
  return `#${digits.slice(2)}${digits.slice(0, 2)}`;
};
/** Of a drawing: a colour, or the name of a gradient. */
const paintOf = (paint: { type: number; payload: unknown; brushRef: string } | null) => {
  if (!paint) return 'none';
  return paint.type === 0 ? colorOf(paint.payload) : `url(#${paint.brushRef})`;
};

const lookOf = (props: Props) =>
  Object.entries(props)
    .filter(([name, value]) => LOOK.test(name) && value !== null && value !== undefined)
    // What holds for one side comes after what holds for all.
    .sort(([one], [other]) => one.length - other.length)
    .map(([name, value]) => {
      if (name.endsWith('Color')) return `${inCss(name)}:${colorOf(value)}`;
      return `${inCss(name)}:${typeof value === 'number' && !PLAIN_NUMBERS.test(name) ? `${value}px` : value}`;
    });

const transformOf = ({ transform, transformOrigin }: Props) => {
  if (!Array.isArray(transform)) return [];
  const steps = transform
    .flatMap(Object.entries)
    .map(([kind, value]) => `${kind}(${kind.startsWith('translate') ? `${value}px` : value})`);
  const origin = transformOrigin
    ?.slice(0, 2)
    .map((place: unknown) => (typeof place === 'number' ? `${place}px` : place));
  return [`transform:${steps.join(' ')}`, ...(origin ? [`transform-origin:${origin.join(' ')}`] : [])];
};

const svgOf = ({ name, props, children }: Element, size = ''): string => {
  const kind = name.slice('RNSVG'.length);
  const tag = SVG_TAGS[kind] ?? kind.charAt(0).toLowerCase() + kind.slice(1);
  const { font = {}, gradient = [], matrix, strokeDasharray, vbWidth } = props;
  // What it takes from around it is given, too.
  const own = (key: string, value: unknown) => (props.propList?.includes(key) ? value : undefined);
  const attributes: Record<string, unknown> = {
    id: props.name,
    viewBox: vbWidth && [props.minX, props.minY, vbWidth, props.vbHeight].join(' '),
    fill: own('fill', paintOf(props.fill)),
    stroke: own('stroke', paintOf(props.stroke)),
    'stroke-width': own('strokeWidth', props.strokeWidth),
    'stroke-linecap': own('strokeLinecap', CAPS[props.strokeLinecap]),
    'stroke-linejoin': own('strokeLinejoin', JOINS[props.strokeLinejoin]),
    'stroke-dasharray': strokeDasharray?.join(' '),
    'stroke-dashoffset': props.strokeDashoffset,
    'font-size': font.fontSize,
    'font-family': font.fontFamily,
    'text-anchor': font.textAnchor,
    transform: matrix && `matrix(${matrix.join(' ')})`,
    opacity: props.opacity,
  };
  for (const key of ['d', 'cx', 'cy', 'r', 'rx', 'ry', 'x', 'y', 'x1', 'x2', 'y1', 'y2', 'width', 'height']) {
    if (!size) attributes[key] = [props[key]].flat()[0];
  }
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => ` ${key}="${escaped(value)}"`);
  const stops = [];
  for (let at = 0; at < gradient.length; at += 2) {
    stops.push(`<stop offset="${gradient[at]}" stop-color="${colorOf(gradient[at + 1])}"/>`);
  }
  const inner = [...stops, escaped(props.content ?? ''), ...children.map((child) => svgOf(child))];
  return `<${tag}${size}${written.join('')}>${inner.join('')}</${tag}>`;
};

const textIn = (element: Element, { letters, measureText }: Screen, room: number) => {
  const { props } = element;
  const fitted = fittedTo(room, element, measureText);
  const spans = runsOf(element).map(({ text, style }) => {
    const scale = style.allowFontScaling === false ? 1 : letters;
    const look = [
      `font:${(style.fontSize ?? 14) * enlargedBy(style, letters) * fitted}px ${style.fontFamily ?? 'Inter_400Regular'},sans-serif`,
      `line-height:${style.lineHeight ? `${style.lineHeight * scale}px` : 'normal'}`,
      `letter-spacing:${(style.letterSpacing ?? 0) * scale * fitted}px`,
      `color:${colorOf(style.color ?? 'black')}`,
      `text-transform:${style.textTransform ?? 'none'}`,
      `font-weight:${style.fontWeight ?? 'normal'}`,
    ];
    return `<span style="${look.join(';')}">${escaped(text)}</span>`;
  });
  const most = isLine(element) ? 1 : props.numberOfLines;
  const lines = most ? `;-webkit-line-clamp:${most}` : '';
  const align = props.textAlign && props.textAlign !== 'auto' ? `;text-align:${props.textAlign}` : '';
  return `<p style="width:${room + 1}px${lines}${align}">${spans.join('')}</p>`;
};

/** A page in HTML, as the phone lays it out. */
export const drawingOf = (drawn: Element[], screen: Screen, whole: number) => {
  const places = screen.layOut(drawn, whole);
  const sheets: string[] = [];
  const draw = (element: Element, [left, top]: [number, number]): string => {
    const { name, props, tag } = element;
    const place = places.get(tag);
    if (!place || props.display === 'none' || name === 'RNSScreenStackHeaderConfig') return '';
    const { x, y, width, height } = place.inside;
    const isSheet = name === 'RCTModalHostView';
    const edge = (side: string): number => props[`border${side}Width`] ?? props.borderWidth ?? 0;
    const style = [
      `left:${isSheet ? 0 : x - left}px;top:${isSheet ? 0 : y - top}px`,
      `width:${width}px;height:${height}px`,
      ...lookOf(props),
      ...transformOf(props),
    ];
    if (isSheet) style.push('isolation:isolate');
    if (name === 'AndroidSwitch')
      style.push('border-radius:14px', `background:${colorOf(props.trackTintColor)}`);
    if (name === 'RCTImageView') {
      const fit = props.resizeMode ?? 'cover';
      style.push(`background:url("${props.source?.[0]?.uri}") center/${fit} no-repeat`);
    }
    const inner = () => {
      if (name === 'RNSVGSvgViewAndroid') return svgOf(element, ` width="${width}" height="${height}"`);
      if (name === 'RCTText' || name === 'AndroidTextInput') {
        const room = roomIn(element, place.inside);
        // What is typed into one line stands in the middle of its field.
        const free = isLine(element) ? room.height - screen.measureText(element, room.width).height : 0;
        style.push(`padding:${room.y + free / 2}px 0 0 ${room.x}px`);
        return textIn(element, screen, room.width);
      }
      const corner: [number, number] = [edge('Left'), edge('Top')];
      return seenIn(element)
        .map((child) => draw(child, corner))
        .join('');
    };
    const above = sheets.length;
    const content = inner();
    const drawing = `<div style="${escaped(style.join(';'))}">${content}</div>`;
    if (!isSheet) return drawing;
    // Beneath those that it has opened itself.
    sheets.splice(above, 0, drawing);
    return '';
  };
  const pages = drawn.map((element) => draw(element, [0, 0]));
  // A sheet has a window of its own, over all pages and their tabs.
  return [...pages, ...sheets].join('');
};
