import type { OfferingServiceType, ProfessionalOffering } from '../../../../api/coaching/professionals';
import { dateLocale, type TextKey, type translate as Translate } from '../../../../i18n/translate';
import { formatDate } from '../../../../lib/dates/formatDate';

const SESSIONS: Record<OfferingServiceType, TextKey> = {
  fitness: 'ui.coaching.coachProfileDetail.fitnessSession',
  nutrition: 'ui.coaching.coachProfileDetail.nutritionSession',
  combined: 'ui.coaching.coachProfileDetail.combinedSession',
};

export const offeringName = ({ label, serviceType }: ProfessionalOffering, translate: typeof Translate) =>
  label || translate(SESSIONS[serviceType ?? 'combined']);

/** "Senior level", but "Level 2". */
export const levelText = (name: string, translate: typeof Translate) =>
  /level/i.test(name) ? name : translate('ui.coaching.coachProfileDetail.levelPill', { level: name });

export const monthAndYear = (moment: string) =>
  formatDate(moment, dateLocale(), { month: 'short', year: 'numeric' });
