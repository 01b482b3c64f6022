import { useLayoutEffect, useRef } from 'react';
import type { FittedTextProps } from './FittedText';
import { Text } from './Text';

const SMALLEST = 0.7;

const shrink = (line: HTMLElement | null) => {
  if (!line) return;
  line.style.zoom = '1';
  line.style.paddingBlock = '0';
  const { clientWidth: room, clientHeight: height } = line;
  const letters = document.createRange();
  letters.selectNodeContents(line);
  // Not `scrollWidth`, which is a whole number: half a point too much already costs the last letters.
  const { width: wanted } = letters.getBoundingClientRect();
  if (wanted <= room) return;
  const scale = Math.max(SMALLEST, (room - 1) / wanted);
  line.style.zoom = String(scale);
  // The line keeps its height, as on a phone, so that it stays level with the ones beside it.
  line.style.paddingBlock = `${(height / scale - height) / 2}px`;
};

/** A browser doesn't shrink text by itself. */
export function FittedText(props: FittedTextProps) {
  const line = useRef<HTMLElement>(null);
  useLayoutEffect(() => shrink(line.current));
  return (
    <Text
      {...props}
      ref={line as unknown as FittedTextProps['ref']}
      numberOfLines={1}
      onLayout={() => shrink(line.current)}
    />
  );
}
