import type { TextKey } from '../../../i18n/translate';
import type { ColorRoles } from '../../../ui/theme/theme';
import type { ComplianceBand } from './compliance';

type Role = keyof ColorRoles;
type Look = { label: TextKey; color: Role; text: Role; soft: Role };

const LOOKS: Record<ComplianceBand, Look> = {
  perfect: {
    label: 'ui.fuel.nutritionCalendar.complianceOnTarget',
    color: 'success',
    text: 'successText',
    soft: 'successSoft',
  },
  close: {
    label: 'ui.fuel.nutritionCalendar.complianceClose',
    color: 'warning',
    text: 'warningText',
    soft: 'warningSoft',
  },
  over: {
    label: 'ui.fuel.nutritionCalendar.complianceOver',
    color: 'danger',
    text: 'dangerText',
    soft: 'dangerSoft',
  },
  under: {
    label: 'ui.fuel.nutritionCalendar.complianceUnder',
    color: 'dataProtein',
    text: 'dataProtein',
    soft: 'infoSurface',
  },
  inProgress: {
    label: 'ui.fuel.nutritionCalendar.inProgress',
    color: 'accent',
    text: 'accentText',
    soft: 'accentSoft',
  },
  none: {
    label: 'ui.fuel.nutritionCalendar.complianceNone',
    color: 'textSecondary',
    text: 'textSecondary',
    soft: 'surfaceHigh',
  },
};

export const complianceLabelKey = (band: ComplianceBand) => LOOKS[band].label;
/** Of its dot and ring. */
export const complianceColor = (band: ComplianceBand, colors: ColorRoles) => colors[LOOKS[band].color];
export const complianceTextColor = (band: ComplianceBand, colors: ColorRoles) => colors[LOOKS[band].text];
export const complianceSoft = (band: ComplianceBand, colors: ColorRoles) => colors[LOOKS[band].soft];
