import { randomBytes } from 'node:crypto';
import { withLatinDigits } from '../../../src/lib/typedNumbers';
import { HttpError } from '../../frame/httpErrors';
import type { Services } from '../../frame/services';
import type { Member } from '../../store/accounts';
import { stepOfCode, toBase32 } from './totp';

const RECOVERY_CODES = 10;
const RECOVERY_CODE_LENGTH = 10;

const newRecoveryCode = () => toBase32(randomBytes(RECOVERY_CODE_LENGTH)).slice(0, RECOVERY_CODE_LENGTH);
const asShown = (recoveryCode: string) => `${recoveryCode.slice(0, 5)}-${recoveryCode.slice(5)}`;
const asStored = (typed: string) => withLatinDigits(typed).replace(/[\s-]/g, '').toUpperCase();

export const createSecondFactor = ({ db, vault, clock, attempts }: Services) => {
  const takeAppCode = (memberId: string, code: string, { mayRepeatLatest = false } = {}) => {
    const authenticator = db.authenticators.find({ memberId });
    if (!authenticator) return false;
    const secret = Buffer.from(vault.open(authenticator.sealedSecret), 'base64');
    const spent = authenticator.lastStep - (mayRepeatLatest ? 1 : 0);
    const step = stepOfCode(secret, code, clock.worldTime(), spent);
    if (step === undefined) return false;
    db.authenticators.update({ memberId }, { lastStep: step });
    return true;
  };

  const takeRecoveryCode = (memberId: string, code: string) =>
    db.recoveryCodes.remove({ memberId, fingerprint: vault.fingerprint(code) }) > 0;

  const limited = (memberId: string, address: string, isAccepted: () => boolean) => {
    const attempt = attempts.begin('code', memberId, address);
    if (!isAccepted()) {
      // Never 401: the app would refresh its tokens and send the same code again.
      throw new HttpError(422, 'invalid_code', 'Incorrect code. Check your authenticator app and try again.');
    }
    attempt.succeeded();
  };

  return {
    /** A new secret for the authenticator app. It counts once the app has given a code for it. */
    prepare: ({ id }: Member) => {
      const secret = randomBytes(20);
      db.transaction(() => {
        db.authenticators.remove({ memberId: id });
        const sealedSecret = vault.seal(secret.toString('base64'));
        db.authenticators.insert({ memberId: id, sealedSecret, lastStep: 0 });
      });
      return toBase32(secret);
    },

    /** May come again, also with the same code: without the answer to the first time, nobody has the recovery codes. */
    enable: ({ id }: Member, code: string, address: string) => {
      limited(id, address, () => takeAppCode(id, asStored(code), { mayRepeatLatest: true }));
      const recoveryCodes = Array.from({ length: RECOVERY_CODES }, newRecoveryCode);
      db.transaction(() => {
        db.recoveryCodes.remove({ memberId: id });
        for (const each of recoveryCodes) {
          db.recoveryCodes.insert({ memberId: id, fingerprint: vault.fingerprint(each) });
        }
        db.members.update({ id }, { twoFactorEnabled: true });
      });
      return recoveryCodes.map(asShown);
    },

    disable: ({ id }: Member) =>
      db.transaction(() => {
        db.authenticators.remove({ memberId: id });
        db.recoveryCodes.remove({ memberId: id });
        db.members.update({ id }, { twoFactorEnabled: false });
      }),

    /** A code of the app or a recovery code; either is spent by this. */
    check: ({ id }: Member, typed: string, address: string) => {
      const code = asStored(typed);
      limited(id, address, () => takeAppCode(id, code) || takeRecoveryCode(id, code));
    },
  };
};
