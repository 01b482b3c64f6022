import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { progressPictureQuery } from '../../../api/progress/progressPhotos';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import type { LabelledPhoto } from './PhotoGrid';
import { PhotoPicture } from './PhotoPicture';

type PhotoDetailProps = Pick<ViewProps, 'onLayout'> & {
  photo: LabelledPhoto;
  isRemoving: boolean;
  onClose: () => void;
  onRemove: (photoId: string) => void;
};

export function PhotoDetail({ photo, isRemoving, onLayout, onClose, onRemove }: PhotoDetailProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const picture = useQuery(progressPictureQuery(photo));
  // It is asked for again by itself, and the page must not jump with each try.
  const isMissing = picture.data === undefined && picture.errorUpdateCount > 0;
  const { id, takenAt, weight } = photo;
  const date = formatDate(takenAt, dateLocale(), { day: 'numeric', month: 'long', year: 'numeric' });
  return (
    <Card onLayout={onLayout} style={styles.card}>
      {isMissing ? (
        <ErrorState onRetry={picture.refetch} />
      ) : (
        <PhotoPicture
          photo={photo}
          accessible
          role="img"
          aria-label={translate('ui.more.progressPhotos.progressPhotoA11y')}
          style={styles.picture}
        />
      )}
      <Text style={styles.line}>{weight ? `${date} · ${weight}` : date}</Text>
      <View style={styles.buttons}>
        <Button
          variant="secondary"
          label={translate('ui.more.progressPhotos.close')}
          onPress={onClose}
          style={styles.button}
        />
        <Button
          variant="outlined"
          label={translate('ui.more.progressPhotos.delete')}
          loading={isRemoving}
          onPress={() => onRemove(id)}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    picture: {
      width: '100%',
      aspectRatio: 0.75,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceHigh,
    },
    line: { ...typography.bodySmall, color: colors.textSecondary },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    button: { flex: 1 },
  }),
);
