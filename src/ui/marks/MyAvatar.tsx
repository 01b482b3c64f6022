import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useProfilePhoto } from '../../auth/useProfilePhoto';
import { useTranslate } from '../../i18n/useTranslate';
import { useTheme } from '../theme/theme';
import { Avatar } from './Avatar';

type MyAvatarProps = {
  name?: string;
  size?: number;
  /** A new photo is being saved. */
  busy?: boolean;
};

/** The signed-in member's own avatar. */
export function MyAvatar({ name, size = 40, busy = false }: MyAvatarProps) {
  const translate = useTranslate();
  const { colors } = useTheme();
  const { data: photo } = useProfilePhoto();
  const cover = { borderRadius: size / 2, backgroundColor: colors.overlay };
  return (
    <View style={{ width: size, height: size }}>
      <Avatar name={name} uri={photo?.imageData} size={size} />
      {busy && (
        <View style={[StyleSheet.absoluteFill, styles.cover, cover]}>
          <ActivityIndicator
            color={colors.textPrimary}
            aria-label={translate('ui.components.myAvatar.savingPhoto')}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center' },
});
