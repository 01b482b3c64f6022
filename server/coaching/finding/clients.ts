import type { Professional } from '../../content/professionals/professional';
import type { Db } from '../../store/database';

export const clientsOf = (db: Db, { id, otherClients }: Professional) =>
  otherClients + db.coachRelationships.clientsOf(id)!.count;

/** For how many clients more a professional has time. */
export const freePlaces = (db: Db, professional: Professional) =>
  professional.mostClients - clientsOf(db, professional);
