import { mayUseHealth } from '../../../health/healthConsent';
import { isGrowing as stillGrows, traineeOf } from '../../../training/workout/trainee';
import type { Asker } from '../../asker';
import { type Saying, say } from '../../say';

export const isGrowing = ({ db, member, today }: Asker) =>
  stillGrows(traineeOf(db, member().id, today(member())));

/** For whoever has taken back the consent to it: no alarm, and no help to lose weight either. */
export const WEIGHT_UNSEEN = say`You have taken back your consent to the use of your health data, so I can't tell whether it is good for you to lose weight. A doctor or a dietitian can.`;

/** Why there are no figures of what somebody needs. */
export const tooLittleKnown = (asker: Asker): Saying => {
  if (isGrowing(asker)) {
    return say`I can't work out what somebody needs who is still growing. Please ask a doctor or a dietitian.`;
  }
  return mayUseHealth(asker.db, asker.member().id)
    ? say`To work out what you need, I have to know your date of birth, height and weight. Enter them in your profile.`
    : say`You have taken back your consent to the use of your health data, so I can't work out what you need.`;
};
