import { exerciseById } from '../content/exerciseCatalogue';
import { notFound } from '../frame/httpErrors';
import { notify } from '../frame/notify';
import type { Services } from '../frame/services';

/** Writes down what a coach says about the clip that has waited longest. Nobody else reviews one. */
export const reviewOldestClip = (services: Services, memberId: string, coachNote: string | null) => {
  const { db, clock } = services;
  const waiting = db.formSubmissions.newestFirst(memberId).findLast(({ reviewedAt }) => !reviewedAt);
  if (!waiting) throw notFound('No clip is waiting.');
  const { id, exerciseId } = waiting;
  db.formSubmissions.update({ memberId, id }, { coachNote, reviewedAt: clock.now().toISOString() });
  notify(services, memberId, {
    kind: 'coach',
    title: 'Your coach reviewed your clip',
    body: exerciseById.get(exerciseId ?? '')?.name ?? 'Read what they say about your technique.',
    deepLink: 'train/form-analysis',
  });
};
