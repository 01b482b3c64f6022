import { StyleSheet, View } from 'react-native';
import type { ProfessionalSummary } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { spokenLanguageNames } from '../../../../lib/languageNames';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { Icon } from '../../../../ui/Icon';
import { Grid } from '../../../../ui/layout/Grid';
import { ListName } from '../../../../ui/text/ListName';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { ProfessionalAvatar } from '../../page/ProfessionalAvatar';
import { metaLine } from './cardContent';

type ProfessionalCardProps = {
  professional: ProfessionalSummary;
  onOpenProfile: () => void;
  /** Not shown beside `onViewStatus`. */
  onRequest?: () => void;
  onViewStatus?: () => void;
};

export function ProfessionalCard({
  professional,
  onOpenProfile,
  onRequest,
  onViewStatus,
}: ProfessionalCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const lines = useListLineLimit();
  const { id, fullName: name, photoVersion, level, languages } = professional;
  return (
    <Card style={styles.card}>
      <View style={styles.person}>
        <ProfessionalAvatar professionalId={id} name={name} photoVersion={photoVersion} size={64} />
        <View style={styles.facts}>
          <View style={styles.heading}>
            <ListName style={styles.name}>{name}</ListName>
            {level && <Text style={styles.level}>{level.name.toUpperCase()}</Text>}
          </View>
          <Text numberOfLines={2 * lines} style={styles.meta}>
            {metaLine(professional, translate)}
          </Text>
          {languages.length > 0 && (
            <View style={styles.languages}>
              <Icon name="globe" size={14} color={colors.textSecondary} />
              <Text numberOfLines={lines} style={[styles.meta, styles.speaks]}>
                {translate('ui.coaching.coachDiscovery.speaks', {
                  languages: spokenLanguageNames(languages).join(', '),
                })}
              </Text>
            </View>
          )}
        </View>
      </View>
      <Grid tight minItemWidth={130}>
        <Button
          size="compact"
          variant="secondary"
          label={translate('ui.coaching.coachDiscovery.viewProfile')}
          accessibilityLabel={translate('ui.coaching.coachDiscovery.viewProfileA11y', { name })}
          onPress={onOpenProfile}
          style={styles.action}
        />
        {onViewStatus ? (
          <Button
            size="compact"
            label={translate('coaching.profile.viewStatus')}
            accessibilityHint={name}
            onPress={onViewStatus}
            style={styles.action}
          />
        ) : onRequest ? (
          <Button
            size="compact"
            label={translate('ui.coaching.coachDiscovery.requestGuidance')}
            accessibilityLabel={translate('ui.coaching.coachDiscovery.requestGuidanceA11y', { name })}
            onPress={onRequest}
            style={styles.action}
          />
        ) : null}
      </Grid>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    person: { flexDirection: 'row', gap: spacing.md },
    facts: { flex: 1, gap: spacing.xs },
    heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    name: { ...typography.h3, flexShrink: 1, color: colors.textPrimary },
    level: {
      flexShrink: 0,
      paddingHorizontal: 6,
      paddingVertical: 1,
      borderRadius: radius.xs,
      backgroundColor: colors.accentSoft,
      color: colors.onPrimaryContainer,
      fontFamily: fonts.bodyBold,
      fontSize: 11,
      lineHeight: 15,
      letterSpacing: 0.4,
    },
    meta: { ...typography.meta, color: colors.textSecondary },
    languages: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    speaks: { flex: 1 },
    action: { flexGrow: 1 },
  }),
);
