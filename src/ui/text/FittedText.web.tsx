import { useEffect, useLayoutEffect, useRef } from 'react';
import type { FittedTextProps } from './FittedText';
import { Text } from './Text';

const SMALLEST = 0.7;
/** Browsers place boxes on sixty-fourths of a point. */
const ROUNDING = 1 / 32;

const measure = (line: HTMLElement) => {
  const letters = document.createRange();
  letters.selectNodeContents(line);
  // Not `scrollWidth` and `clientWidth`, which are whole numbers: half a point too much already costs the last
  // letters, and half a point too little shrinks a line that fits.
  const room = line.getBoundingClientRect().width;
  return { room, height: line.clientHeight, wanted: letters.getBoundingClientRect().width };
};

/** What decides whether a line fits, apart from its room. */
const lookOf = ({ textContent, className, style }: HTMLElement) =>
  `${textContent}/${className}/${style.cssText}`;

/** The greatest widths that lines have of their own: as they were, and as they are while the line is smaller. */
const widened = new WeakMap<HTMLElement, { from: string; to: string }>();

/** Else it would shrink along with the letters, and cut them all the same. */
const keepGreatestWidth = (line: HTMLElement, scale: number) => {
  const greatest = getComputedStyle(line).maxWidth;
  if (!greatest.endsWith('px')) return;
  const from = line.style.maxWidth;
  line.style.maxWidth = `${Number.parseFloat(greatest) / scale}px`;
  widened.set(line, { from, to: line.style.maxWidth });
};

/** How each line was when it was last measured. */
const measured = new WeakMap<HTMLElement, { look: string; room: number }>();
const changed = new Set<HTMLElement>();

/**
 * All lines of a screen together, before the browser paints: it would lay the whole page out again for each
 * line that is measured after another was changed.
 */
const shrinkChanged = () => {
  const lines = [...changed].filter((line) => line.isConnected);
  changed.clear();
  for (const line of lines) {
    line.style.zoom = '1';
    line.style.paddingBlock = '0';
    const greatest = widened.get(line);
    if (greatest && line.style.maxWidth === greatest.to) line.style.maxWidth = greatest.from;
  }
  const sizes = lines.map(measure);
  for (const [index, line] of lines.entries()) {
    const { room, height, wanted } = sizes[index]!;
    if (wanted > room + ROUNDING) {
      const scale = Math.max(SMALLEST, (room - 1) / wanted);
      keepGreatestWidth(line, scale);
      line.style.zoom = String(scale);
      // The line keeps its height, as on a phone, so that it stays level with the ones beside it.
      line.style.paddingBlock = `${(height / scale - height) / 2}px`;
    }
    measured.set(line, { look: lookOf(line), room });
  }
};

const shrink = (line: HTMLElement) => {
  if (changed.size === 0) queueMicrotask(shrinkChanged);
  changed.add(line);
};

/** A browser doesn't shrink text by itself. */
export function FittedText(props: FittedTextProps) {
  const line = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const shown = line.current;
    if (shown && measured.get(shown)?.look !== lookOf(shown)) shrink(shown);
  });
  useEffect(() => {
    // Until its own face is there, a line is as long as another face makes it.
    const measureAgain = () => line.current && shrink(line.current);
    document.fonts.addEventListener('loadingdone', measureAgain);
    return () => document.fonts.removeEventListener('loadingdone', measureAgain);
  }, []);
  return (
    <Text
      {...props}
      ref={line as unknown as FittedTextProps['ref']}
      numberOfLines={1}
      onLayout={({ nativeEvent: { layout } }) => {
        const shown = line.current;
        if (shown && Math.abs(layout.width - (measured.get(shown)?.room ?? 0)) >= 1) shrink(shown);
      }}
    />
  );
}
