import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { PictureSource } from '../../../platform/pictures';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Icon } from '../../../ui/Icon';
import { fonts, radius, spacing, themed, touch, useTheme } from '../../../ui/theme/theme';

type PhotoButtonsProps = { busy: boolean; onChoose: (source: PictureSource) => void };

/** Two ways to another photo, while none is being saved. */
export function PhotoButtons({ busy, onChoose }: PhotoButtonsProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const shared = { disabled: busy, 'aria-busy': busy, radius: radius.pill, pressedOpacity: 0.88 };
  return (
    <View style={styles.row}>
      <LabelSurface
        {...shared}
        label={translate('ui.more.progressPhotos.takePhoto')}
        mark={<Icon name="camera" size={18} color={colors.textOnAccent} />}
        onPress={() => onChoose('camera')}
        style={[styles.button, styles.filled, busy && styles.busy]}
        labelStyle={[styles.label, styles.filledLabel]}
      />
      <LabelSurface
        {...shared}
        label={translate('ui.more.progressPhotos.upload')}
        aria-label={translate('ui.more.progressPhotos.uploadPhotoA11y')}
        mark={<Icon name="upload" size={18} color={colors.onSecondaryContainer} />}
        onPress={() => onChoose('library')}
        style={[styles.button, styles.tonal, busy && styles.busy]}
        labelStyle={[styles.label, styles.tonalLabel]}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.sm },
    button: { flex: 1, minHeight: touch.min },
    filled: { backgroundColor: colors.accent },
    tonal: { backgroundColor: colors.secondaryContainer },
    busy: { opacity: 0.6 },
    label: { fontFamily: fonts.bodySemi, fontSize: 15 },
    filledLabel: { color: colors.textOnAccent },
    tonalLabel: { color: colors.onSecondaryContainer },
  }),
);
