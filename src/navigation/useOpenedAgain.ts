import { useState } from 'react';

/** For a page that stays when another one leads to it for something else: it turns to what it is opened for. */
export const useOpenedAgain = <Params>(params: Params, turnTo: (params: NonNullable<Params>) => void) => {
  const [opened, setOpened] = useState(params);
  if (params === opened) return;
  setOpened(params);
  if (params) turnTo(params);
};
