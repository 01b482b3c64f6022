import { OUTLINE_PATH } from './outline';

/** A drawing at its natural size; it can be stretched to any other. */
export type MeasureSvg = {
  width: number;
  height: number;
  /** Of the SVG document. */
  content: string;
};

/** What the drawings are drawn in. Each colour stands for a role, whose own colour `themedSvg` puts in its place. */
const ROLES = { figure: '#383840', outline: '#595966', accent: '#2563EB', card: '#121215' };

export type SvgPalette = Record<keyof typeof ROLES, string>;

const drawing = (width: number, height: number, content: string): MeasureSvg => ({ width, height, content });

const BODY = `<path d="${OUTLINE_PATH}" fill="${ROLES.figure}" stroke="${ROLES.outline}" stroke-width="1.2" stroke-linejoin="round"/>
<ellipse cx="60" cy="15.5" rx="10.8" ry="11.3" fill="${ROLES.figure}" stroke="${ROLES.outline}" stroke-width="2.4"/>`;

/** Spine, shoulder blades and the small of the back. */
const BACK = `<path d="M60 40V108M44 52Q45 63 54 68M76 52Q75 63 66 68M50 120Q60 126 70 120" stroke="${ROLES.outline}" stroke-linecap="round"/>`;

const body = (scale: number, more = '') =>
  drawing(120 * scale, 222 * scale, `<g transform="scale(${scale})">${BODY}</g>${more}`);

/** A figure with a tape around it. The dashes begin and end with half of one. */
const taped = (y: number) =>
  body(
    0.45,
    `<path d="M12.6 ${y}H41.4" stroke="${ROLES.accent}" stroke-width="1.35" stroke-dasharray="2.25 1.35" stroke-dashoffset="1.125"/>`,
  );

/** From a marker to its chip. The ends stay half the line's width within the drawing. */
const leader = (width: number, height: number, way: 'rises' | 'falls') => {
  const [top, bottom] = [0.4, height - 0.4];
  const [from, to] = way === 'rises' ? [bottom, top] : [top, bottom];
  return drawing(width, height, `<path d="M0.4 ${from}L${width - 0.4} ${to}" stroke="${ROLES.outline}"/>`);
};

export const MEASURE_SVGS = {
  bodyFront: body(1),
  bodyBack: body(1, BACK),
  bodyPlain: body(0.6),
  miniChest: taped(27.9),
  miniWaist: taped(43.2),
  miniHips: taped(55.8),
  point: drawing(
    12,
    12,
    `<circle cx="6" cy="6" r="5" fill="${ROLES.accent}" stroke="${ROLES.card}" stroke-width="2"/>`,
  ),
  // "L" and "R" are the viewer's sides.
  frontLeaderNeck: leader(63.5165, 38.8563, 'rises'),
  frontLeaderChest: leader(57.3311, 20.9436, 'rises'),
  frontLeaderBicepsR: leader(30.2577, 8.96623, 'falls'),
  frontLeaderHips: leader(45.175, 8.98456, 'falls'),
  frontLeaderThighR: leader(50.3387, 18.9409, 'falls'),
  frontLeaderCalfR: leader(52.5472, 34.837, 'falls'),
  frontLeaderShoulders: leader(36.6757, 33.7372, 'falls'),
  frontLeaderBicepsL: leader(30.3162, 10.9487, 'falls'),
  frontLeaderWaist: leader(50.4886, 28.8725, 'rises'),
  frontLeaderThighL: leader(50.3387, 18.9409, 'rises'),
  frontLeaderCalfL: leader(52.5472, 34.837, 'rises'),
  backLeaderShoulders: leader(36.6757, 33.7372, 'falls'),
  backLeaderUpperBack: leader(47.4548, 24.8906, 'rises'),
  backLeaderHips: drawing(45, 1, `<path d="M0 0.5H45" stroke="${ROLES.outline}"/>`),
  backLeaderCalfL: leader(52.26, 14.9656, 'rises'),
  backLeaderCalfR: leader(52.26, 14.9656, 'falls'),
};

export type MeasureSvgName = keyof typeof MEASURE_SVGS;

type PlacedSvg = { drawing: MeasureSvg; left: number; top: number };

/** Several drawings as one, which is on the screen much sooner. Later ones lie on top. */
export const composed = (width: number, height: number, parts: PlacedSvg[]) =>
  drawing(
    width,
    height,
    parts
      .map(({ drawing: { content }, left, top }) => `<g transform="translate(${left} ${top})">${content}</g>`)
      .join(''),
  );

/** The document of a drawing in these colours. */
export const themedSvg = ({ width, height, content }: MeasureSvg, palette: SvgPalette) =>
  Object.entries(ROLES).reduce(
    (text, [role, color]) => text.replaceAll(color, palette[role as keyof SvgPalette]),
    `<svg viewBox="0 0 ${width} ${height}" preserveAspectRatio="none" fill="none">${content}</svg>`,
  );
