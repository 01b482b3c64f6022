import type { Complaint, TicketStatus } from '../../../api/help/supportTickets';
import { dateLocale, type TextKey, translate } from '../../../i18n/translate';
import { formatDate } from '../../../lib/dates/formatDate';
import type { TicketCategory } from '../../../lib/help/ticketCategories';
import type { PillTone } from '../../../ui/cards/Pill';

export const STATUS_LABEL: Record<TicketStatus, TextKey> = {
  open: 'ui.more.support.statusOpen',
  in_progress: 'ui.more.support.statusInProgress',
  resolved: 'ui.more.support.statusResolved',
  closed: 'ui.more.support.statusClosed',
};

export const STATUS_TONE: Record<TicketStatus, PillTone> = {
  open: 'warning',
  in_progress: 'accent',
  resolved: 'success',
  closed: 'neutral',
};

export const CATEGORY_LABEL: Record<TicketCategory, TextKey> = {
  bug: 'ui.more.support.categoryBug',
  feature_request: 'ui.more.support.categoryFeatureRequest',
  billing: 'ui.more.support.categoryBilling',
  account: 'ui.more.support.categoryAccount',
  other: 'ui.more.support.categoryOther',
  complaint: 'ui.more.support.categoryComplaint',
};

const OUTCOME_LABEL: Record<NonNullable<Complaint['outcome']>, TextKey> = {
  upheld: 'ui.more.supportTicketDetail.outcomeUpheld',
  partly_upheld: 'ui.more.supportTicketDetail.outcomePartlyUpheld',
  not_upheld: 'ui.more.supportTicketDetail.outcomeNotUpheld',
};

/** How a complaint stands. */
export const complaintLine = ({ reference, dueAt, closedAt, outcome }: Complaint) => {
  if (closedAt && outcome) {
    const told = translate(OUTCOME_LABEL[outcome]);
    return translate('ui.more.supportTicketDetail.referenceClosedOutcome', { reference, outcome: told });
  }
  if (closedAt) return translate('ui.more.supportTicketDetail.referenceClosed', { reference });
  if (!dueAt) return translate('ui.more.supportTicketDetail.reference', { reference });
  const date = formatDate(dueAt, dateLocale(), {});
  return translate('ui.more.supportTicketDetail.referenceResolveBy', { reference, date });
};

/** Told as soon as a complaint has arrived. */
export const complaintReceived = ({ reference, dueAt }: Complaint) => {
  if (!dueAt) return translate('ui.more.supportTicketForm.complaintReceivedBody', { reference });
  const date = formatDate(dueAt, dateLocale(), { day: 'numeric', month: 'short', year: 'numeric' });
  return translate('ui.more.supportTicketForm.complaintReceivedBodyDue', { reference, date });
};
