import { StyleSheet, View } from 'react-native';
import type { CoachBooking } from '../../../../api/coaching/bookings';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { links } from '../../../../platform/links';
import { Button } from '../../../../ui/buttons/Button';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { Icon, type IconName } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { formatSessionTime } from '../../page/sessionFormats';
import { isJoinableLink, sessionJoinState } from './sessionJoinState';

type Mode = NonNullable<CoachBooking['sessionMode']>;

const MODES: Record<Mode, [IconName, TextKey]> = {
  video: ['video', 'sessionJoin.modeVideo'],
  phone: ['smartphone', 'sessionJoin.modePhone'],
  in_person: ['map-pin', 'sessionJoin.modeInPerson'],
};

type SessionJoinCardProps = {
  booking: CoachBooking;
  /** The professional's first. */
  coachName: string;
  /** In milliseconds. */
  now: number;
  /** For rows of a list: the kind of session, and the way in once it is open. */
  compact?: boolean;
};

/** How a session is joined, and when. */
export function SessionJoinCard({ booking, coachName: name, now, compact = false }: SessionJoinCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const state = sessionJoinState(booking, now);
  if (state === 'none') return null;
  const mode = <ModeLine mode={booking.sessionMode!} />;
  const join = state === 'join' && <JoinButton link={booking.meetingLink} name={name} compact={compact} />;
  if (compact) {
    return (
      <>
        {mode}
        {join}
      </>
    );
  }
  if (state === 'ended') return mode;
  const note = {
    location: null,
    join: null,
    link_ready: translate('sessionJoin.opensAt', { time: formatSessionTime(booking.joinOpensAt!) }),
    needs_link: translate('sessionJoin.noLink', { name }),
    phone: translate('sessionJoin.phoneNote', { name }),
    needs_location: translate('sessionJoin.noLocation', { name }),
  }[state];
  return (
    <View style={styles.card}>
      {mode}
      {state === 'location' && (
        <View>
          <Text style={styles.note}>{translate('sessionJoin.locationLabel')}</Text>
          <Text selectable style={styles.place}>
            {booking.meetingLocation}
          </Text>
        </View>
      )}
      {note && <Text style={styles.note}>{note}</Text>}
      {join}
    </View>
  );
}

function ModeLine({ mode }: { mode: Mode }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  // One that this version of the app doesn't know is joined by its link, too.
  const [icon, name] = MODES[mode] ?? MODES.video;
  return (
    <View style={styles.mode}>
      <Icon name={icon} size={16} color={colors.onSurfaceVariant} />
      <Text style={styles.modeText}>{translate(name)}</Text>
    </View>
  );
}

type JoinButtonProps = { link: CoachBooking['meetingLink']; name: string; compact: boolean };

function JoinButton({ link, name, compact }: JoinButtonProps) {
  const translate = useTranslate();
  const toast = useToast();
  const onJoin = async () => {
    try {
      if (!isJoinableLink(link)) throw new Error('No safe link');
      await links.open(link);
    } catch {
      toast.show(translate('sessionJoin.openFailed'), 'error');
    }
  };
  return (
    <Button
      size={compact ? 'compact' : 'regular'}
      label={translate('sessionJoin.join')}
      accessibilityLabel={translate('sessionJoin.joinA11y', { name })}
      onPress={() => void onJoin()}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
      borderRadius: radius.card,
      backgroundColor: colors.surfaceContainer,
    },
    mode: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    modeText: { ...typography.meta, color: colors.onSurfaceVariant },
    note: { ...typography.bodySmall, color: colors.textSecondary },
    place: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.textPrimary },
  }),
);
