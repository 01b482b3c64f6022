import { StyleSheet, View } from 'react-native';
import { type GrievanceOfficer, grievanceOfficerQuery } from '../../../api/help/helpArticles';
import { useTranslate } from '../../../i18n/useTranslate';
import { links } from '../../../platform/links';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { QueryView } from '../../../ui/screen/QueryView';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';

const LINES = [
  ['name', 'ui.more.support.officerName'],
  ['designation', 'ui.more.support.officerDesignation'],
  ['email', 'ui.more.support.officerEmail'],
] as const;

export function GrievanceOfficerCard({ onComplain }: { onComplain: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.card}>
      <Text style={styles.text}>{translate('ui.more.support.complaintIntro')}</Text>
      <QueryView query={grievanceOfficerQuery()}>{(data) => <Officer {...data} />}</QueryView>
      <View style={styles.complain}>
        <TextLink label={translate('ui.more.support.makeComplaint')} onPress={onComplain} />
      </View>
    </Card>
  );
}

function Officer(officer: GrievanceOfficer) {
  const styles = useStyles();
  const translate = useTranslate();
  const { email } = officer;
  const details = LINES.map(
    ([field, label]) =>
      `${translate(label)}: ${officer[field] || translate('ui.more.support.notSetYetLower')}`,
  ).join('. ');
  const shown = email ? LINES.slice(0, 2) : LINES;
  return (
    <View>
      <View accessible role="group" aria-label={translate('ui.more.support.officerA11y', { details })}>
        <Text style={styles.title}>{translate('ui.more.support.officerTitle')}</Text>
        {shown.map(([field, label]) => (
          <Text key={field} style={styles.text}>
            {translate(label)}:{' '}
            <Text style={officer[field] ? styles.value : styles.missing}>
              {officer[field] || translate('ui.more.support.notSetYet')}
            </Text>
          </Text>
        ))}
      </View>
      {email ? (
        // Apart from the block, which screen readers read as one: a link within it couldn't be followed.
        <View style={styles.email}>
          <Text aria-hidden style={styles.text}>
            {translate('ui.more.support.officerEmail')}:{' '}
          </Text>
          <TextLink role="link" label={email} onPress={() => links.open(`mailto:${email}`).catch(() => {})} />
        </View>
      ) : null}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    email: { flexDirection: 'row', flexWrap: 'wrap' },
    title: { fontFamily: fonts.bodyBold, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    value: { color: colors.textPrimary },
    missing: { color: colors.textMuted },
    complain: { alignItems: 'flex-start', paddingVertical: 8 },
  }),
);
