import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type CoachSharingNoteProps = { onOpenPrivacy: () => void; align?: 'left' | 'center' };

/** What a coach will see, said before anybody is asked. */
export function CoachSharingNote({ onOpenPrivacy, align = 'left' }: CoachSharingNoteProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={[styles.note, align === 'center' && styles.centred]}>
      <Text style={[styles.text, { textAlign: align }]}>
        {translate('ui.components.guidanceParts.coachSharingNote')}
      </Text>
      <TextLink
        role="link"
        label={translate('ui.components.guidanceParts.coachSharingLink')}
        onPress={onOpenPrivacy}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { alignItems: 'flex-start', gap: spacing.sm },
    centred: { alignItems: 'center' },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
