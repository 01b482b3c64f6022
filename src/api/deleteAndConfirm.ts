import { apiClient } from './http/client';
import { sendAndConfirm } from './http/errors';

/** Deletes the record at `path`. Where the answer gets lost, the list that it stood in tells whether it is gone. */
export const deleteAndConfirm = (
  list: () => Promise<{ id: string }[]>,
  path: string,
  id: string,
): Promise<void> =>
  sendAndConfirm(
    () => apiClient.deleteOnce(path),
    async () => (await list()).every((other) => other.id !== id),
  );
