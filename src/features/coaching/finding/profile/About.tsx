import { StyleSheet, View } from 'react-native';
import type { ProfessionalProfile } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { languageName } from '../../../../lib/languageNames';
import { SPOKEN_LANGUAGES } from '../../../../lib/spokenLanguages';
import { Pill } from '../../../../ui/cards/Pill';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { ProfileSection } from './ProfileSection';
import { levelText, monthAndYear } from './profileTexts';

export function About({ bio, specializationTags, level, languages, joinedAt }: ProfessionalProfile) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const tags = [...specializationTags, ...(level ? [levelText(level.name, translate)] : [])];
  return (
    <ProfileSection title={translate('ui.coaching.coachProfileDetail.about')}>
      {bio ? <Text style={styles.text}>{bio}</Text> : null}
      {tags.length > 0 && (
        <View style={styles.pills}>
          {tags.map((tag) => (
            <Pill key={tag} tone="accent" label={tag} />
          ))}
        </View>
      )}
      {languages.length > 0 && (
        <>
          <View style={styles.fact}>
            <Icon name="globe" size={16} color={colors.textSecondary} />
            <Text style={styles.factText}>{translate('ui.coaching.coachProfileDetail.speaks')}</Text>
          </View>
          <View style={styles.pills}>
            {SPOKEN_LANGUAGES.filter(({ code }) => languages.includes(code)).map(({ code, native }) => (
              <Pill key={code} label={[...new Set([languageName(code), native])].join(' · ')} />
            ))}
          </View>
        </>
      )}
      <View style={styles.fact}>
        <Icon name="clock" size={16} color={colors.textSecondary} />
        <Text style={styles.factText}>
          {translate('ui.coaching.coachProfileDetail.onSince', { date: monthAndYear(joinedAt) })}
        </Text>
      </View>
    </ProfileSection>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textPrimary },
    pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    fact: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    factText: { ...typography.meta, flexShrink: 1, color: colors.textSecondary },
  }),
);
