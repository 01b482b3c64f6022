import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../../../ui/Icon';
import { useTheme } from '../../../ui/theme/theme';

type RecipePictureProps = {
  imageUrl?: string | null;
  iconSize?: number;
  /** The shape; the picture fills it. */
  style: StyleProp<ViewStyle>;
};

/** An apple stands in for a picture that is missing or can't be loaded. */
export function RecipePicture({ imageUrl, iconSize = 40, style }: RecipePictureProps) {
  const { colors } = useTheme();
  const [failed, setFailed] = useState<string | null>(null);
  return (
    <View style={[styles.shape, { backgroundColor: `${colors.pink}1F` }, style]}>
      {imageUrl && imageUrl !== failed ? (
        <Image
          source={{ uri: imageUrl }}
          accessible={false}
          resizeMode="cover"
          onError={() => setFailed(imageUrl)}
          style={styles.picture}
        />
      ) : (
        <Icon name="apple" size={iconSize} color={colors.pink} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  shape: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
