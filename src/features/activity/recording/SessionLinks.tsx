import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { clock } from '../../../platform/clock';
import { location } from '../../../platform/location';
import { shareText } from '../../../platform/share';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { kindLabel } from '../activityFormat';
import { locationShareMessage } from '../locationShare';
import { askToDiscard } from './askToDiscard';
import { type Recording, SIGNAL_LOST_MS } from './recording';
import { useRecording } from './useRecording';

/** Whoever looks for the member must not be led to where they left off long ago, unless nothing newer is known. */
const placeOf = async (recording: Recording) => {
  const last = recording.lastPosition();
  if (last && clock.now().getTime() - last.t < SIGNAL_LOST_MS) return last;
  return location.current().catch((failure) => {
    if (last) return last;
    throw failure;
  });
};

/** What a member does now and then while recording, away from the buttons that are pressed without looking. */
export function SessionLinks({ recording }: { recording: Recording }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { isFocused } = useNavigation();
  const { show: showToast } = useToast();
  const isManual = useRecording(recording, ({ mode }) => mode === 'manual');
  const isLocked = useRecording(recording, (state) => state.isLocked);

  const { mutate: shareLocation, isPending } = useMutation({
    mutationFn: async () => {
      const { lat, lon, t } = await placeOf(recording);
      if (!isFocused()) return;
      const time = formatTimeOfDay(t);
      const shared = await shareText(locationShareMessage(kindLabel(recording.kind), lat, lon, time));
      if (shared === 'copied') showToast(translateNow('ui.more.referral.copied'), 'success');
    },
    onError: () => {
      if (isFocused()) showToast(translateNow('ui.train.activityTracker.locationError'), 'error');
    },
  });

  return (
    <View style={styles.links}>
      {!isManual && (
        <View>
          <PressSurface
            aria-busy={isPending}
            onPress={() => {
              if (!isPending) shareLocation();
            }}
            radius={radius.sm}
            pressedOpacity={0.7}
            contentStyle={styles.link}
          >
            <Text style={styles.share}>{translate('ui.train.activityTracker.shareLocation')}</Text>
          </PressSurface>
          <Text style={styles.hint}>{translate('ui.train.activityTracker.shareLocationHint')}</Text>
        </View>
      )}
      <PressSurface
        aria-label={translate('ui.train.activityTracker.discardSessionA11y')}
        disabled={isLocked}
        onPress={() => askToDiscard(recording, recording.discard)}
        radius={radius.sm}
        pressedOpacity={0.7}
        style={isLocked && styles.disabled}
        contentStyle={styles.link}
      >
        <Text style={styles.discard}>{translate('ui.train.activityTracker.discardSession')}</Text>
      </PressSurface>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    links: { alignItems: 'center', gap: spacing.sm },
    link: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
    },
    share: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.accentText },
    hint: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
    discard: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.dangerText },
    disabled: { opacity: 0.4 },
  }),
);
