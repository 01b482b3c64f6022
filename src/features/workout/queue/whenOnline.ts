import { network } from '../../../platform/network';

/** Resolves at once, or as soon as the phone has a network again. */
export const whenOnline = async () => {
  let stop = () => {};
  await new Promise<void>((resolve) => {
    stop = network.subscribe(({ connected }) => {
      if (connected !== false) resolve();
    });
  });
  stop();
};
