import { StyleSheet } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type UnknownProductProps = {
  code: string;
  onLogManually: () => void;
  onScanAgain: () => void;
  onBack: () => void;
};

const OPTIONS = [
  {
    titleKey: 'ui.fuel.barcodeScanner.labelOptionTitle',
    bodyKey: 'ui.fuel.barcodeScanner.labelOptionBody',
    actionKey: 'ui.fuel.barcodeScanner.labelOptionAction',
  },
  {
    titleKey: 'ui.fuel.barcodeScanner.searchOptionTitle',
    bodyKey: 'ui.fuel.barcodeScanner.searchOptionBody',
    actionKey: 'ui.fuel.barcodeScanner.searchOptionAction',
  },
] as const satisfies Record<string, TextKey>[];

/** The ways on with a code that nobody knows. */
export function UnknownProduct({ code, onLogManually, onScanAgain, onBack }: UnknownProductProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <ScreenContainer
      edges={['top', 'bottom']}
      title={translate('ui.fuel.barcodeScanner.title')}
      onBack={onBack}
      backLabel={translate('ui.fuel.barcodeScanner.back')}
    >
      <Heading size="h2">{translate('ui.fuel.barcodeScanner.notFoundTitle')}</Heading>
      <Text style={styles.text}>{translate('ui.fuel.barcodeScanner.notFoundBody', { code })}</Text>
      {OPTIONS.map(({ titleKey, bodyKey, actionKey }) => (
        <Card key={titleKey} style={styles.option}>
          <Heading level={3}>{translate(titleKey)}</Heading>
          <Text style={styles.text}>{translate(bodyKey)}</Text>
          <Button variant="secondary" label={translate(actionKey)} onPress={onLogManually} />
        </Card>
      ))}
      <Button label={translate('ui.fuel.barcodeScanner.scanAgain')} onPress={onScanAgain} />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    option: { gap: spacing.sm },
  }),
);
