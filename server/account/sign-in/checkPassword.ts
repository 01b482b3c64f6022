import type { Services } from '../../frame/services';
import { passwordMatches } from './passwords';

/** The member whose address and password these are. Wrong ones count towards the limits. */
export const checkPassword = async (
  { db, attempts }: Services,
  { email, password, address }: { email: string; password: string; address: string },
) => {
  const attempt = attempts.begin('log-in', email, address);
  const hashNow = () => {
    const member = db.members.find({ email });
    return member && db.passwords.find({ memberId: member.id })?.hash;
  };
  const hash = hashNow();
  if (!(await passwordMatches(password, hash, address))) return undefined;
  // A reset that came in while the hash was worked out has made this password the old one.
  if (hashNow() !== hash) return undefined;
  attempt.succeeded();
  return db.members.find({ email });
};
