import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { PhotoButton } from '../photo/PhotoButton';
import { memberIdFor } from './memberIdFor';

type MemberHeaderProps = {
  photo: Omit<ComponentProps<typeof PhotoButton>, 'name' | 'size'>;
  photoSize: number;
  /** Where the name must not take more. */
  nameLines?: number;
  children?: ReactNode;
};

/** Who is signed in. */
export function MemberHeader({ photo, photoSize, nameLines, children }: MemberHeaderProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { user } = useAuth();
  const id = memberIdFor(user?.id);
  return (
    <View style={styles.header}>
      <PhotoButton {...photo} name={user?.fullName} size={photoSize} />
      <Text numberOfLines={nameLines} style={styles.name}>
        {user?.fullName}
      </Text>
      {id && <Text style={styles.id}>{translate('ui.more.profile.memberId', { id })}</Text>}
      {children}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { alignItems: 'center', gap: spacing.xs },
    name: { ...typography.h2, marginTop: spacing.sm, color: colors.textPrimary, textAlign: 'center' },
    id: { ...typography.meta, color: colors.textSecondary },
  }),
);
