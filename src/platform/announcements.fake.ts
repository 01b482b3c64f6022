import type { Announce } from './announcements';

/** Everything said, the latest last. */
export const announced: string[] = [];

export const announce: Announce = (text) => {
  announced.push(text);
};

export const resetAnnouncements = () => {
  announced.length = 0;
};
