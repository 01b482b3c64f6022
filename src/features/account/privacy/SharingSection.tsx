import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { consentsQuery, mayUseHealth } from '../../../api/account/consents';
import { type ProfessionalSharing, type SharingFlags, sharingQuery } from '../../../api/account/sharing';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import { Card } from '../../../ui/cards/Card';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { SectionLabel } from '../../../ui/settings/bold/SectionLabel';
import { ToggleRow } from '../../../ui/settings/bold/ToggleRow';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { useSharingChange } from './useSharingChange';

const KINDS: { flag: keyof SharingFlags; title: TextKey; shared: TextKey }[] = [
  {
    flag: 'steps',
    title: 'ui.more.privacySettings.stepsTitle',
    shared: 'ui.more.privacySettings.stepsShared',
  },
  {
    flag: 'foodLogs',
    title: 'ui.more.privacySettings.foodLogsTitle',
    shared: 'ui.more.privacySettings.foodLogsShared',
  },
  {
    flag: 'sleepRecovery',
    title: 'ui.more.privacySettings.sleepTitle',
    shared: 'ui.more.privacySettings.sleepShared',
  },
  {
    flag: 'workouts',
    title: 'ui.more.privacySettings.workoutsTitle',
    shared: 'ui.more.privacySettings.workoutsShared',
  },
  {
    flag: 'bodyProgress',
    title: 'ui.more.privacySettings.bodyProgressTitle',
    shared: 'ui.more.privacySettings.bodyProgressShared',
  },
];

/** What each professional may see, and why they see nothing where the consent to it is missing. */
export function SharingSection() {
  const styles = useStyles();
  const translate = useTranslate();
  const sharing = useQuery(sharingQuery());
  const consents = useQuery(consentsQuery());
  const { shown, change, error } = useSharingChange();
  if (shouldShowError(sharing)) return <ErrorState onRetry={sharing.refetch} />;
  if (!sharing.data) return <PageSpinner />;
  if (!sharing.data.length) {
    return (
      <>
        <SectionLabel text={translate('ui.more.privacySettings.coachesSectionLabel')} />
        <Card>
          <Text style={styles.text}>{translate('ui.more.privacySettings.noProfessionalBody')}</Text>
        </Card>
      </>
    );
  }
  return (
    <>
      {sharing.data.map((each) => (
        <ProfessionalSwitches
          key={each.professionalId}
          sharing={shown(each)}
          onChange={(flags) => change(each.professionalId, flags)}
        />
      ))}
      {mayUseHealth(consents.data) === false && (
        <Text style={styles.warning}>{translate('ui.more.privacySettings.healthConsentOffWarning')}</Text>
      )}
      <ErrorText text={error} />
    </>
  );
}

type ProfessionalSwitchesProps = {
  sharing: ProfessionalSharing;
  onChange: (flags: Partial<SharingFlags>) => void;
};

function ProfessionalSwitches({ sharing, onChange }: ProfessionalSwitchesProps) {
  const translate = useTranslate();
  const { professionalFullName } = sharing;
  const name = firstName(professionalFullName);
  return (
    <>
      <SectionLabel
        text={translate('ui.more.privacySettings.whatProfessionalCanSee', { name: professionalFullName })}
      />
      <GroupCard>
        {KINDS.map(({ flag, title, shared }) => (
          <ToggleRow
            key={flag}
            title={translate(title)}
            subtitle={translate(sharing[flag] ? shared : 'ui.more.privacySettings.notSharedWith', { name })}
            value={sharing[flag]}
            onValueChange={(value) => onChange({ [flag]: value })}
          />
        ))}
      </GroupCard>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    warning: { ...typography.bodySmall, color: colors.warningText },
  }),
);
