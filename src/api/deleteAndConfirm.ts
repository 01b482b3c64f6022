import { sendAndConfirm } from './http/errors';

/** Deletes a record. Where the answer gets lost, the list that it stood in tells whether it is gone. */
export const deleteAndConfirm = (
  list: () => Promise<{ id: string }[]>,
  remove: (id: string) => Promise<unknown>,
  id: string,
): Promise<void> =>
  sendAndConfirm(
    () => remove(id),
    async () => (await list()).every((other) => other.id !== id),
  );
