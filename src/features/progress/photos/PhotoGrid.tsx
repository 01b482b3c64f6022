import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListedPhoto } from '../../../api/progress/progressPhotos';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { PhotoPicture } from './PhotoPicture';

const IN_A_ROW = 3;
/** So far away from what is seen, pictures stay, for whoever goes back and forth. Hundreds would fill a phone's memory. */
const ROWS_KEPT = 12;

export type LabelledPhoto = ListedPhoto & { weight?: string };

export const rowsOf = (photos: readonly unknown[]) => Math.ceil(photos.length / IN_A_ROW);

type PhotoGridProps = {
  photos: readonly LabelledPhoto[];
  openedId: string | null;
  /** Only their pictures are asked for. */
  rowsInView: { from: number; to: number };
  onPress: (photoId: string) => void;
};

/** All photos, the latest first. */
export function PhotoGrid({ photos, openedId, rowsInView, onPress }: PhotoGridProps) {
  const tileWidth = (useChartWidth() - (IN_A_ROW - 1) * spacing.sm) / IN_A_ROW;
  return (
    <View style={styles.grid}>
      {photos.map((photo, place) => {
        const row = Math.floor(place / IN_A_ROW);
        const rowsAway = Math.max(rowsInView.from - row, row - rowsInView.to);
        return (
          <PhotoTile
            key={photo.id}
            photo={photo}
            width={tileWidth}
            isInView={rowsAway <= 0}
            isNear={rowsAway <= ROWS_KEPT}
            isOpened={photo.id === openedId}
            onPress={onPress}
          />
        );
      })}
    </View>
  );
}

type PhotoTileProps = {
  photo: LabelledPhoto;
  width: number;
  isInView: boolean;
  isNear: boolean;
  isOpened: boolean;
  onPress: (photoId: string) => void;
};

/** Drawn anew only when something of its own changes: there may be hundreds. */
const PhotoTile = memo(function PhotoTile({
  photo,
  width,
  isInView,
  isNear,
  isOpened,
  onPress,
}: PhotoTileProps) {
  const tileStyles = useTileStyles();
  const translate = useTranslate();
  const { id, takenAt, weight } = photo;
  const date = formatDate(takenAt, dateLocale(), {});
  const pictureStyle = [tileStyles.picture, { height: width * 1.15 }, isOpened && tileStyles.opened];
  return (
    <PressSurface
      aria-label={
        weight
          ? translate('ui.more.progressPhotos.photoFromWeightA11y', { date, weight })
          : translate('ui.more.progressPhotos.photoFromA11y', { date })
      }
      selected={isOpened}
      onPress={() => onPress(id)}
      radius={radius.sm}
      pressedOpacity={0.85}
      style={{ width }}
      contentStyle={styles.tile}
    >
      {isNear ? (
        <PhotoPicture
          photo={photo}
          isWanted={isInView}
          // Android then decodes as many pixels as it shows.
          resizeMethod="resize"
          style={pictureStyle}
        />
      ) : (
        <View style={pictureStyle} />
      )}
      <Text style={tileStyles.date}>{formatShortDate(takenAt)}</Text>
      {weight ? <Text style={tileStyles.weight}>{weight}</Text> : null}
    </PressSurface>
  );
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: { gap: 2 },
});

const useTileStyles = themed((colors) =>
  StyleSheet.create({
    picture: { width: '100%', borderRadius: radius.sm, backgroundColor: colors.surfaceHigh },
    opened: { borderWidth: 2, borderColor: colors.accent },
    date: { ...typography.meta, color: colors.textSecondary },
    weight: { ...typography.meta, color: colors.textPrimary },
  }),
);
