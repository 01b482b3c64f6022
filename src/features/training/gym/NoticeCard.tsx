import { StyleSheet } from 'react-native';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type NoticeCardProps = { title: string; body: string; action?: string; onAction?: () => void };

/** In place of what there isn't yet, with the way to get it. */
export function NoticeCard({ title, body, action, onAction }: NoticeCardProps) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <Heading>{title}</Heading>
      <Text style={styles.body}>{body}</Text>
      {action && onAction && <Button label={action} onPress={onAction} />}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    body: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
