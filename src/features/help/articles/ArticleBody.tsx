import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { type ArticleBlock, articleBlocks } from './articleBlocks';

export function ArticleBody({ body }: { body: string }) {
  const styles = useStyles();
  return (
    <View style={styles.body}>
      {articleBlocks(body).map((block, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an article's blocks stay in their order
        <Block key={index} {...block} />
      ))}
    </View>
  );
}

function Block(block: ArticleBlock) {
  const styles = useStyles();
  if (block.kind === 'paragraph') return <Text style={styles.text}>{block.text}</Text>;
  if (block.kind === 'heading') {
    return (
      <Text role="heading" aria-level={2} style={styles.heading}>
        {block.text}
      </Text>
    );
  }
  return (
    <View role="list" style={styles.list}>
      {block.items.map((item) => (
        <View key={item} role="listitem" style={styles.item}>
          <Text aria-hidden style={styles.text}>
            •
          </Text>
          <Text style={[styles.text, styles.words]}>{item}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { gap: spacing.md },
    text: { ...typography.body, fontSize: 15, lineHeight: 23, color: colors.textPrimary },
    heading: { fontFamily: fonts.bodyBold, fontSize: 18, lineHeight: 24, color: colors.textPrimary },
    list: { gap: 6 },
    item: { flexDirection: 'row', gap: spacing.sm },
    words: { flex: 1 },
  }),
);
