import type { CoachingRelationship, CoachingRelationshipStatus } from '../../../api/coaching/relationships';
import type { TextKey } from '../../../i18n/translate';
import { formatPreferredDay } from '../../../lib/coaching/bookingDays';
import type { IconName } from '../../../ui/Icon';
import type { ColorRoles } from '../../../ui/theme/theme';
import { isLive } from '../page/isLive';
import { lacksSession } from '../page/lacksSession';

type Presentation = {
  icon: IconName;
  color: keyof ColorRoles;
  textKey: TextKey;
};

const PRESENTATIONS: Partial<Record<CoachingRelationshipStatus, Presentation>> = {
  activating: {
    icon: 'refresh-cw',
    color: 'warningText',
    textKey: 'coaching.relationship.status.activating',
  },
  offered: { icon: 'sparkles', color: 'aiText', textKey: 'coaching.relationship.status.offered' },
  changing: { icon: 'swap', color: 'warningText', textKey: 'coaching.relationship.status.changing' },
  declined: { icon: 'circle-x', color: 'textSecondary', textKey: 'coaching.relationship.status.declined' },
  expired: { icon: 'clock', color: 'textSecondary', textKey: 'coaching.relationship.status.expired' },
};

const STUCK: Presentation = {
  icon: 'alert-triangle',
  color: 'dangerText',
  textKey: 'coaching.relationship.stuckStatus',
};

/** Coaching that has ended is shown like coaching that was completed. */
const COMPLETED: Presentation = {
  icon: 'check-check',
  color: 'successText',
  textKey: 'coaching.relationship.status.completed',
};

export const statusPresentation = ({ status, stuck }: Pick<CoachingRelationship, 'status' | 'stuck'>) =>
  stuck ? STUCK : (PRESENTATIONS[status] ?? COMPLETED);

export const statusNote = ({ status }: Pick<CoachingRelationship, 'status'>) => {
  switch (status) {
    case 'offered':
      return 'coaching.relationship.offeredNote';
    case 'changing':
      return 'coaching.relationship.changingNote';
    case 'completed':
    case 'ended':
      return 'coaching.relationship.completedNote';
    default:
      return 'coaching.relationship.notActiveNote';
  }
};

const WITH_A_SCREEN: CoachingRelationshipStatus[] = [
  'requested',
  'accepted',
  'awaiting_payment',
  'declined',
  'expired',
];

/** Whether the status page has something to say or to do about it. */
export const opensScreen = (relationship: CoachingRelationship) =>
  lacksSession(relationship) || WITH_A_SCREEN.includes(relationship.status);

export const groupRelationships = (relationships: readonly CoachingRelationship[]) => ({
  active: relationships.filter(({ status }) => status === 'active'),
  open: relationships.filter((each) => each.status !== 'active' && isLive(each)),
  earlier: relationships.filter((each) => !isLive(each)),
});

/** The service and the day that were asked for; empty when neither is known. */
export const requestSummary = ({
  serviceName,
  preferredDate,
}: Pick<CoachingRelationship, 'serviceName' | 'preferredDate'>) =>
  [serviceName, preferredDate && formatPreferredDay(preferredDate)].filter(Boolean).join(' · ');
