import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { type TextKey, translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { showFailure } from '../../../ui/dialogs/showFailure';
import type { IconName } from '../../../ui/Icon';
import { ToggleRow } from '../../../ui/settings/plain/ToggleRow';
import { useSettingChange } from '../../workout/settings/useSettingChange';

type WorkoutSwitchProps = {
  field: 'countdownSound' | 'keepScreenAwake' | 'audioCoaching';
  icon: IconName;
  title: TextKey;
  subtitle: TextKey;
};

const reportFailure = (failure: unknown) =>
  showFailure(
    failure,
    translateNow('ui.more.settingsHub.saveErrorTitle'),
    translateNow('ui.more.settingsHub.connectionError'),
  );

/** One of the workout settings, where those who look for it among all others find it too. */
export function WorkoutSwitch({ field, icon, title, subtitle }: WorkoutSwitchProps) {
  const translate = useTranslate();
  const settings = useWorkoutSettings().data;
  const change = useSettingChange(reportFailure);
  return (
    <ToggleRow
      icon={icon}
      title={translate(title)}
      subtitle={translate(subtitle)}
      value={settings?.[field] ?? true}
      disabled={!settings}
      onValueChange={(value) => change({ [field]: value })}
    />
  );
}
