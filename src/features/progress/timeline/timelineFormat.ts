import type {
  Evidence,
  TimelineCategory,
  TimelineEvent,
  TimelineEventType,
} from '../../../api/progress/timeline';
import { dateLocale, type TextKey, translate } from '../../../i18n/translate';
import { BRAND_NAME } from '../../../lib/brand';
import { formatDate } from '../../../lib/dates/formatDate';
import type { ColorRoles } from '../../../ui/theme/theme';

export const CATEGORY_LABEL: Record<TimelineCategory, TextKey> = {
  strength: 'ui.lib.timelineFormat.categoryStrength',
  cardio: 'ui.lib.timelineFormat.categoryCardio',
  body: 'ui.lib.timelineFormat.categoryBody',
  health: 'ui.lib.timelineFormat.categoryHealth',
  recovery: 'ui.lib.timelineFormat.categoryRecovery',
  life: 'ui.lib.timelineFormat.categoryLife',
};

/** Those that can be read as words, too. */
export const CATEGORY_COLOR = {
  strength: 'accentText',
  cardio: 'orange',
  body: 'warningText',
  health: 'successText',
  recovery: 'aiText',
  life: 'textMuted',
} satisfies Record<TimelineCategory, keyof ColorRoles>;

export const TYPE_LABEL: Record<TimelineEventType, TextKey> = {
  pr: 'ui.lib.timelineFormat.typePr',
  milestone: 'ui.lib.timelineFormat.typeMilestone',
  program_complete: 'ui.lib.timelineFormat.typeProgramComplete',
  weight: 'ui.lib.timelineFormat.typeWeight',
  measurement: 'ui.lib.timelineFormat.typeMeasurement',
  cardio: 'ui.lib.timelineFormat.typeCardio',
  recovery: 'ui.lib.timelineFormat.typeRecovery',
  health: 'ui.lib.timelineFormat.typeHealth',
  start: 'ui.lib.timelineFormat.typeStart',
};

const DATE: Intl.DateTimeFormatOptions = { day: 'numeric', month: 'short', year: 'numeric' };

/** A calendar date where the phone is. */
export const fmtDate = (moment: string, options = DATE) => formatDate(moment, dateLocale(), options);

/** Whatever isn't measured counts as estimated. */
export const isMeasured = (evidence: Evidence) => evidence === 'measured';

export const evidenceLabel = (evidence: Evidence) =>
  translate(isMeasured(evidence) ? 'ui.lib.timelineFormat.measured' : 'ui.lib.timelineFormat.estimated');

export const eventShareText = ({ title, detail, occurredAt, category, evidence }: TimelineEvent) =>
  [
    title,
    detail,
    [fmtDate(occurredAt), translate(CATEGORY_LABEL[category]), evidenceLabel(evidence)].join(' · '),
    translate('ui.lib.timelineFormat.sharedFrom', { brand: BRAND_NAME }),
  ].join('\n');
