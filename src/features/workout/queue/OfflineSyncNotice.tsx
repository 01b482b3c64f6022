import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { IconButton } from '../../../ui/buttons/IconButton';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { dismissRejected, syncNow } from './offlineSets';
import { refusalReason, syncStrip } from './syncNotice';
import { useOfflineSets } from './useOfflineSets';

/** Tells of the session's sets that are only on this phone, and of those the server refused. */
export const OfflineSyncNotice = ({
  sessionId,
  style,
}: {
  sessionId: string;
  style?: StyleProp<ViewStyle>;
}) => {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const status = useOfflineSets(sessionId);
  const strip = syncStrip(status);
  const { rejected, waiting } = status;
  if (!strip && rejected.length === 0) return null;
  return (
    <View style={[styles.strips, style]}>
      {strip && (
        <View aria-live="polite" style={[styles.strip, styles.warning]}>
          <Icon name={strip.icon} size={18} color={colors.warningText} />
          <View style={styles.texts}>
            <Text style={[styles.title, styles.warningText]}>
              {translate(strip.title, { count: waiting })}
            </Text>
            <Text style={styles.detail}>{translate(strip.detail, { count: waiting })}</Text>
          </View>
          {strip.offersSync && (
            <Button
              variant="text"
              size="compact"
              label={translate('ui.components.offlineSyncNotice.syncNow')}
              onPress={syncNow}
            />
          )}
        </View>
      )}
      {rejected.length > 0 && (
        <View role="alert" aria-live="assertive" style={[styles.strip, styles.danger]}>
          <Icon name="circle-alert" size={18} color={colors.dangerText} />
          <Text style={[styles.title, styles.texts, styles.dangerText]}>
            {translate('ui.components.offlineSyncNotice.rejected', {
              count: rejected.length,
              reason: translate(refusalReason(rejected)),
            })}
          </Text>
          <IconButton
            icon="x"
            variant="plain"
            accessibilityLabel={translate('ui.components.offlineSyncNotice.dismiss')}
            onPress={() => dismissRejected(sessionId)}
          />
        </View>
      )}
    </View>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    strips: { gap: spacing.sm },
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      padding: spacing.sm,
      borderRadius: radius.sm,
    },
    warning: { backgroundColor: colors.warningSoft },
    danger: { backgroundColor: colors.dangerSoft },
    texts: { flex: 1 },
    title: typography.label,
    warningText: { color: colors.warningText },
    dangerText: { color: colors.dangerText },
    detail: { ...typography.meta, color: colors.textSecondary },
  }),
);
