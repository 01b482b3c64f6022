import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { FormSubmission, FormSubmissionInput } from '../../src/api/coaching/formReviews';
import { MAX_CLIP_BYTES } from '../../src/lib/coaching/maxClipBytes';
import { exerciseById } from '../content/exerciseCatalogue';
import { area } from '../frame/area';
import { HttpError } from '../frame/httpErrors';
import { type BodyOf, text } from '../frame/schemas';
import type { StoredSubmission } from '../store/partners';
import { knownExercise } from '../training/workout/knownExercise';
import { withoutPlace } from './withoutPlace';

/** Base64 makes a clip a third longer, and a little is sent beside it. */
const MOST_BYTES = Math.round(MAX_CLIP_BYTES * 1.4);

/** The clip itself: an address would make the server fetch what others choose. */
const VIDEO_DATA_URI = /^data:video\/[^,]{1,100};base64,[A-Za-z\d+/]+={0,2}$/;

const submission = v.object({
  exerciseId: v.optional(knownExercise),
  videoUrl: v.pipe(
    text(MOST_BYTES),
    v.regex(VIDEO_DATA_URI, "This clip can't be read."),
    v.transform(withoutPlace),
  ),
}) satisfies BodyOf<FormSubmissionInput>;

const toSubmission = (stored: StoredSubmission): FormSubmission => ({
  id: stored.id,
  exerciseName: exerciseById.get(stored.exerciseId ?? '')?.name ?? null,
  status: stored.reviewedAt ? 'reviewed' : 'queued',
  createdAt: stored.createdAt,
  coachNote: stored.coachNote,
  reviewedAt: stored.reviewedAt,
});

export const formReviews = area('/form-analysis', ({ get, post, member, db, clock }) => {
  get('/', () => ({ items: db.formSubmissions.newestFirst(member().id).map(toSubmission) }));

  post('/', { body: submission, maxBodyBytes: MOST_BYTES }, ({ body }) => {
    const memberId = member().id;
    if (!db.coachRelationships.find({ memberId, status: 'active' })) {
      throw new HttpError(409, 'no_active_coach', "You don't have an active coach to review this clip.");
    }
    const exerciseId = body.exerciseId ?? null;
    // The answer to the first request may have been lost: a coach is not to see one lift twice.
    const sent = db.formSubmissions.waiting(memberId, body.videoUrl.length, body.videoUrl);
    if (sent) {
      db.formSubmissions.update({ memberId, id: sent.id }, { exerciseId });
      return toSubmission({ ...sent, exerciseId });
    }
    const stored: StoredSubmission = {
      id: randomUUID(),
      memberId,
      exerciseId,
      createdAt: clock.now().toISOString(),
      reviewedAt: null,
      coachNote: null,
    };
    db.formSubmissions.insert({ ...stored, video: body.videoUrl });
    return toSubmission(stored);
  });
});
