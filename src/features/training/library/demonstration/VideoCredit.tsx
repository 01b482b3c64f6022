import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { links } from '../../../../platform/links';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import type { ShownCredit } from './exerciseVideo';

/** Names who made a video, and leads to its terms and to where it is from. */
export function VideoCredit({ credit }: { credit: ShownCredit }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { author, licence, licenceUrl, sourceUrl, changes } = credit;
  return (
    <View>
      <View style={styles.line}>
        <Text style={styles.text}>{translate('ui.components.videoCredit.videoBy', { author })}</Text>
        <CreditLink
          label={licence}
          spokenLabel={translate('ui.components.videoCredit.licenceA11y', { licence })}
          link={licenceUrl}
        />
        <Text style={styles.text}>·</Text>
        <CreditLink
          label={translate('ui.components.videoCredit.source')}
          spokenLabel={translate('ui.components.videoCredit.sourceA11y')}
          link={sourceUrl}
        />
      </View>
      {changes && <Text style={styles.text}>{changes}</Text>}
    </View>
  );
}

type CreditLinkProps = { label: string; spokenLabel: string; link: string };

function CreditLink({ label, spokenLabel, link }: CreditLinkProps) {
  const styles = useStyles();
  return (
    <PressSurface
      role="link"
      aria-label={spokenLabel}
      // Whoever can't open it has lost nothing: the credit itself is there to read.
      onPress={() => links.open(link).catch(() => {})}
      radius={radius.sm}
      ringOffset={-8}
      pressedOpacity={0.7}
      style={styles.link}
      contentStyle={styles.target}
    >
      <Text style={styles.linkText}>{label}</Text>
    </PressSurface>
  );
}

// A full-sized target that takes no more room in the line than its words.
const REACH = 15;

const useStyles = themed((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.xs },
    text: { ...typography.meta, color: colors.textMuted },
    link: { marginVertical: -REACH },
    target: { paddingVertical: REACH },
    linkText: { ...typography.meta, color: colors.accentText, textDecorationLine: 'underline' },
  }),
);
