import { type ReactNode, useEffect, useState } from 'react';

/**
 * For the part of a new page that takes long to draw. The page answers the tap with its header, and the rest follows
 * in a task of its own, which lets a further tap through and costs a frame.
 */
export function NextFrame({ children }: { children: ReactNode }) {
  const [isNext, setIsNext] = useState(false);
  useEffect(() => {
    let task: ReturnType<typeof setTimeout>;
    // What a frame's callback changes would still belong to that frame.
    const frame = requestAnimationFrame(() => {
      task = setTimeout(() => setIsNext(true));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(task);
    };
  }, []);
  return isNext && children;
}
