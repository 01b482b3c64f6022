import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { Member } from '../../store/accounts';

/** Whoever held the old one is out: on every device, and with every link that was on its way. */
export const replacePassword = (services: Services, { id }: Member, hash: string) => {
  const { db, sessions } = services;
  db.transaction(() => {
    db.passwords.update({ memberId: id }, { hash });
    db.oneTimeTokens.remove({ memberId: id });
    sessions.endAll(id);
    notify(services, id, {
      kind: 'system',
      title: 'Your password was changed',
      body: "Every device was signed out. If it wasn't you, set a new password now.",
    });
  });
};
