import { orFindDone, passIfGone } from './http/errors';

/** Deletes a record. Where the answer gets lost, the list that it stood in tells whether it is gone. */
export const deleteFrom = (
  list: () => Promise<{ id: string }[]>,
  remove: (id: string) => Promise<unknown>,
  id: string,
): Promise<void> =>
  orFindDone(
    () => remove(id).catch(passIfGone),
    async () => (await list()).every((other) => other.id !== id),
  );
