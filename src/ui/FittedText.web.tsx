import { useLayoutEffect, useRef } from 'react';
import type { FittedTextProps } from './FittedText';
import { Text } from './Text';

const SMALLEST = 0.7;

const shrink = (line: HTMLElement | null) => {
  if (!line) return;
  line.style.zoom = '1';
  line.style.paddingBlock = '0';
  const { clientWidth: room, scrollWidth: wanted, clientHeight: height } = line;
  if (wanted <= room) return;
  // Both are whole numbers: a line that just fits must not lose its last letter to the rounding.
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
