import type { Purchase } from '../../../api/coaching/purchases';
import { dateLocale, type translate as Translate } from '../../../i18n/translate';
import { formatDate } from '../../../lib/dates/formatDate';

export const itemName = ({ itemName: name, purpose }: Purchase, translate: typeof Translate) => {
  if (name) return name;
  return purpose === 'booking' ? translate('ui.more.purchaseHistory.purposeCoachSession') : purpose;
};

/** 17 Dec 2026 */
export const purchaseDay = (moment: string) =>
  formatDate(moment, dateLocale('en-IN'), { day: 'numeric', month: 'short', year: 'numeric' });
