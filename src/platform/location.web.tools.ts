import { browserLocation } from './browserLocation';
import type { Location, Position } from './location';

const EVENT = 'quvera:position';

/** Journeys go for a run by dispatching the event on the page, with a position as its detail. */
export const location: Location = {
  ...browserLocation,
  async watch(listener, onStill) {
    const stop = await browserLocation.watch(listener, onStill);
    const follow = (event: Event) => listener((event as CustomEvent<Position>).detail);
    window.addEventListener(EVENT, follow);
    return () => {
      stop();
      window.removeEventListener(EVENT, follow);
    };
  },
};
