import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { links } from '../../../platform/links';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { UsageCard } from './UsageCard';

/** In danger, and to talk to somebody: as the AI coach's own answers name them. */
const HELPLINES = ['112', '14416'];

type LimitSheetProps = { visible: boolean; onClose: () => void };

/** What is left when the coach takes no more messages today. Whoever had to tell of a danger reads first whom to call. */
export function LimitSheet({ visible, onClose }: LimitSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={translate('ui.recover.aiCoach.limitTitle')}
      closeIcon
    >
      <Text style={styles.help}>{translate('ui.recover.aiCoach.limitHelp')}</Text>
      {HELPLINES.map((number) => (
        <Button
          key={number}
          variant="secondary"
          label={translate('ui.recover.aiCoach.callNumber', { number })}
          // Where nothing can dial, the number stands there to be typed into another phone.
          onPress={() => links.open(`tel:${number}`).catch(() => {})}
        />
      ))}
      <UsageCard />
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ help: { ...typography.body, color: colors.textPrimary } }),
);
