import { createContext, type ReactNode, type RefObject, useContext, useEffect, useState } from 'react';

/**
 * Whether the page around has answered the tap that opened it. From then on what takes another's place comes at once:
 * an empty frame between a page that loads and its content would be seen as a flash.
 */
export const PageAnswer = createContext<RefObject<boolean>>({ current: true });

/**
 * For the part of a new page that takes long to draw. The page answers the tap with its header, and the rest follows
 * in a task of its own, which lets a further tap through and costs a frame.
 */
export function NextFrame({ children }: { children: ReactNode }) {
  const hasAnswered = useContext(PageAnswer);
  const [isNext, setIsNext] = useState(hasAnswered.current);
  useEffect(() => {
    if (isNext) return;
    let task: ReturnType<typeof setTimeout>;
    // What a frame's callback changes would still belong to that frame.
    const frame = requestAnimationFrame(() => {
      task = setTimeout(() => {
        hasAnswered.current = true;
        setIsNext(true);
      });
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(task);
    };
  }, [isNext, hasAnswered]);
  return isNext && children;
}
