import { readCallerAgain } from '../../frame/caller';
import { HttpError } from '../../frame/httpErrors';
import type { Services } from '../../frame/services';
import type { Member } from '../../store/accounts';
import { checkPassword } from './checkPassword';

/** For what a signed-in phone in the wrong hands must not be able to do. */
export const confirmPassword = async (
  services: Services,
  { id, email }: Member,
  password: string,
  address: string,
) => {
  const confirmed = await checkPassword(services, { email, password, address });
  readCallerAgain(services.db);
  // Never 401: the app would refresh its tokens and send the same password again.
  if (confirmed?.id !== id) throw new HttpError(403, 'wrong_password', "That password isn't right.");
};
