import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { MyAvatar } from '../../../ui/marks/MyAvatar';
import { radius, themed, useTheme } from '../../../ui/theme/theme';

type PhotoButtonProps = {
  name?: string;
  size: number;
  hasPhoto: boolean;
  /** While a photo is saved or removed, no other can be chosen. */
  busy: boolean;
  onPress: () => void;
};

/** The member's avatar, with a mark that says it can be changed. */
export function PhotoButton({ name, size, hasPhoto, busy, onPress }: PhotoButtonProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <PressSurface
      aria-label={translate(hasPhoto ? 'ui.more.profile.changePhoto' : 'ui.more.profile.addPhoto')}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      radius={radius.pill}
      // Else a phone would cut the badge off at the avatar's edge.
      ripple={{ borderless: true, radius: size / 2 }}
      pressedOpacity={0.85}
      style={styles.button}
    >
      <MyAvatar name={name} size={size} busy={busy} />
      <View style={styles.badge}>
        <Icon name="camera" size={14} color={colors.textOnAccent} />
      </View>
    </PressSurface>
  );
}

const BADGE = 30;

const useStyles = themed((colors) =>
  StyleSheet.create({
    button: { alignSelf: 'center' },
    badge: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      width: BADGE,
      height: BADGE,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderColor: colors.background,
      borderRadius: BADGE / 2,
      backgroundColor: colors.accent,
    },
  }),
);
