import type { HealthspanAnswers } from '../../../src/api/progress/healthspan';
import type { Services } from '../../frame/services';

/** More than all answers take. Filled up to it, what is sealed doesn't tell by its length who smokes. */
const LENGTH = 200;

export const sealedAnswers = ({ db, vault }: Pick<Services, 'db' | 'vault'>) => {
  const read = (memberId: string): HealthspanAnswers => {
    const found = db.healthspanAnswers.find({ memberId });
    return found ? JSON.parse(vault.open(found.answers)) : {};
  };
  return {
    read,
    /** What isn't given stays as it is. */
    change: (memberId: string, changes: HealthspanAnswers) =>
      db.transaction(() => {
        const answers = vault.seal(JSON.stringify({ ...read(memberId), ...changes }).padEnd(LENGTH));
        db.healthspanAnswers.remove({ memberId });
        db.healthspanAnswers.insert({ memberId, answers });
      }),
  };
};
