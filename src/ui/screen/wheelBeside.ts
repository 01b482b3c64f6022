import { Platform } from 'react-native';

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * A list that scrolls by itself is no wider than its page's column. In a wide window the mouse is mostly beside it, where its
 * wheel would do nothing.
 */
export const wheelBeside =
  Platform.OS === 'web'
    ? {
        onWheel: ({ target, currentTarget, clientY, deltaY, ctrlKey }: WheelEvent) => {
          const { left, width } = (currentTarget as Element).getBoundingClientRect();
          const list = document.elementsFromPoint(left + width / 2, clientY).find(scrolls);
          if (!list || ctrlKey || list.contains(target as Node)) return;
          // One that is counted from its end stands on its head.
          const { d: direction } = new DOMMatrix(getComputedStyle(list).transform);
          list.scrollBy({ top: direction * deltaY });
        },
      }
    : undefined;
