import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { openSystemSettings } from '../../../platform/systemSettings';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { KIND_TEXTS } from '../kindTexts';
import type { Recording } from './recording';
import { useRecording } from './useRecording';

/** What the member should know about the way their run is measured just now. */
export function TrackerNotices({ recording }: { recording: Recording }) {
  const styles = useStyles();
  const translate = useTranslate();
  const isManual = useRecording(recording, ({ mode }) => mode === 'manual');
  const isSignalLost = useRecording(recording, (state) => state.isSignalLost);
  const isOff = useRecording(
    recording,
    ({ phase, isLocationRefused }) => phase === 'idle' && isLocationRefused,
  );
  return (
    <>
      <Text style={styles.note}>
        {isManual
          ? translate(KIND_TEXTS[recording.kind].manualHint)
          : translate('ui.train.activityTracker.foregroundOnly', { brand: BRAND_NAME })}
      </Text>
      {isSignalLost && (
        <View role="alert" aria-live="assertive" style={styles.alert}>
          <Text style={styles.alertLabel}>{translate('ui.train.activityTracker.signalLostLabel')}</Text>
          <Text style={styles.alertTitle}>{translate('ui.train.activityTracker.stillRecording')}</Text>
          <Text style={styles.alertBody}>{translate('ui.train.activityTracker.signalLostBody')}</Text>
        </View>
      )}
      {isOff && <LocationOffCard recording={recording} />}
    </>
  );
}

function LocationOffCard({ recording }: { recording: Recording }) {
  const styles = useStyles();
  const translate = useTranslate();
  const isApproximate = useRecording(recording, (state) => state.isLocationApproximate);
  return (
    <Card role="alert" aria-live="assertive" style={styles.card}>
      <Heading>
        {translate(
          isApproximate
            ? 'ui.train.activityTracker.preciseLocationOffTitle'
            : 'ui.train.activityTracker.locationOffTitle',
        )}
      </Heading>
      <Text style={styles.body}>{translate('ui.train.activityTracker.locationOffBody')}</Text>
      <View style={styles.buttons}>
        <Button
          size="compact"
          label={translate('ui.train.activityTracker.openSettings')}
          onPress={() => {
            openSystemSettings().catch(() => {});
          }}
          style={styles.button}
        />
        <Button
          variant="secondary"
          size="compact"
          label={translate('ui.train.activityTracker.trackManually')}
          onPress={recording.trackManually}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { ...typography.meta, color: colors.textMuted },
    alert: {
      gap: 4,
      padding: spacing.md,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: colors.warning,
      backgroundColor: colors.warningSoft,
    },
    alertLabel: { fontFamily: fonts.bodyBold, fontSize: 13, letterSpacing: 0.5, color: colors.warningText },
    alertTitle: { ...typography.h3, color: colors.textPrimary },
    alertBody: { ...typography.bodySmall, color: colors.textSecondary },
    card: { gap: spacing.sm },
    body: { ...typography.bodySmall, color: colors.textSecondary },
    buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.xs },
    button: { flex: 1 },
  }),
);
