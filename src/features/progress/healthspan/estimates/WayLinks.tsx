import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { spacing } from '../../../../ui/theme/theme';
import { useWays, type Way } from '../useWays';

/** What the member can do about the figures above. */
export function WayLinks({ links }: { links: readonly (readonly [Way, TextKey])[] }) {
  const translate = useTranslate();
  const go = useWays();
  return (
    <View style={styles.links}>
      {links.map(([way, label]) => (
        <TextLink key={way} label={translate(label)} onPress={() => go(way)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: spacing.lg,
    rowGap: spacing.md,
    paddingTop: spacing.xs,
  },
});
