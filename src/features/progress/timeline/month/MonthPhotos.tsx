import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { progressPhotosQuery } from '../../../../api/progress/progressPhotos';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { radius, spacing, themed } from '../../../../ui/theme/theme';
import { PhotoPicture } from '../../photos/PhotoPicture';
import { photosOf } from './shownMonth';

/** Nothing where there are none, or they can't be read: the month stands without them. */
export function MonthPhotos({ month }: { month: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  const photos = photosOf(useQuery(progressPhotosQuery()).data ?? [], month);
  if (!photos.length) return null;
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.timeline.timelineMonth.progressPhotos')}</Heading>
      <View style={styles.row}>
        {photos.map((photo) => (
          <PhotoPicture key={photo.id} photo={photo} accessible={false} style={styles.photo} />
        ))}
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    row: { flexDirection: 'row', gap: spacing.sm },
    photo: { width: 64, height: 76, borderRadius: radius.sm, backgroundColor: colors.surfaceHigh },
  }),
);
