import type { CoachingRelationship, CoachingRelationshipStatus } from '../../../api/coaching/relationships';
import type { TextKey } from '../../../i18n/translate';
import type { PillTone } from '../../../ui/cards/Pill';

const PENDING_LOOKS = {
  requested: { noteKey: 'coaching.relationship.requestedNote', tone: 'ai' },
  offered: { noteKey: 'coaching.relationship.offeredNote', tone: 'ai' },
  accepted: { noteKey: 'coaching.relationship.notActiveNote', tone: 'warning' },
  awaiting_payment: { noteKey: 'coaching.relationship.notActiveNote', tone: 'warning' },
  activating: { noteKey: 'coaching.relationship.notActiveNote', tone: 'warning' },
  activation_failed: { noteKey: 'coaching.relationship.activationFailedNote', tone: 'danger' },
  changing: { noteKey: 'coaching.relationship.changingNote', tone: 'warning' },
} as const satisfies Partial<Record<CoachingRelationshipStatus, { noteKey: TextKey; tone: PillTone }>>;

type PendingStatus = keyof typeof PENDING_LOOKS;
type PendingRequest = CoachingRelationship & { status: PendingStatus };

const isPending = (relationship: CoachingRelationship): relationship is PendingRequest =>
  relationship.serviceType === 'nutrition' && Object.hasOwn(PENDING_LOOKS, relationship.status);

/** The latest request to a nutrition coach that hasn't led to coaching yet. */
export const pendingNutritionRequest = (relationships: readonly CoachingRelationship[] = []) =>
  relationships.filter(isPending).sort((one, other) => other.createdAt.localeCompare(one.createdAt))[0] ??
  null;

export const requestLook = ({ status, stuck }: PendingRequest) => {
  if (stuck) {
    return {
      labelKey: 'coaching.relationship.stuckStatus',
      noteKey: 'coaching.relationship.stuckNote',
      tone: 'warning',
    } as const;
  }
  const look = PENDING_LOOKS[status];
  // There may be nothing to pay: a first call is free, and some fees aren't set yet.
  if (status === 'accepted') return { labelKey: 'coaching.relationship.step.accepted', ...look } as const;
  return { labelKey: `coaching.relationship.status.${status}` as const, ...look };
};
