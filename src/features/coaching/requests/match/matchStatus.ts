import type { GuidanceRequest } from '../../../../api/coaching/guidance';
import type { PillTone } from '../../../../ui/cards/Pill';

const TONES: Record<GuidanceRequest['status'], PillTone> = {
  open: 'accent',
  offered: 'accent',
  fulfilled: 'success',
  cancelled: 'neutral',
  exhausted: 'warning',
};

export const isOpen = ({ status }: Pick<GuidanceRequest, 'status'>) =>
  status === 'open' || status === 'offered';

/** How a request's state is shown; null for one that this version of the app doesn't know. */
export const matchLook = ({ status }: Pick<GuidanceRequest, 'status'>) =>
  Object.hasOwn(TONES, status)
    ? {
        tone: TONES[status],
        labelKey: `guidance.status.${status}.label` as const,
        detailKey: `guidance.status.${status}.detail` as const,
      }
    : null;
