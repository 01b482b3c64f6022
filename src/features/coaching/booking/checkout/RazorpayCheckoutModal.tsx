import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type CheckoutResult, checkoutScriptUrl, type PaymentOrder } from '../../../../api/coaching/payments';
import { useTranslate } from '../../../../i18n/useTranslate';
import { links } from '../../../../platform/links';
import { WebPage } from '../../../../platform/webPage';
import { HeaderIconButton } from '../../../../ui/buttons/HeaderIconButton';
import { Modal } from '../../../../ui/dialogs/Modal';
import { SafeArea } from '../../../../ui/screen/SafeArea';
import { themed, useTheme } from '../../../../ui/theme/theme';
import { buildCheckoutHtml, readCheckoutMessage } from './checkoutPage';
import { externalPaymentUrl } from './externalPaymentUrl';

type Outcomes = {
  onSuccess: (result: CheckoutResult) => void;
  onDismiss: () => void;
  /** The checkout was closed after an attempt had failed. */
  onFailed: (reason?: string) => void;
};

/** The provider's checkout, from the bottom to the top of the screen, as long as there is an order. */
export function RazorpayCheckoutModal({ order, ...outcomes }: { order: PaymentOrder | null } & Outcomes) {
  return order && <Checkout key={order.orderId} order={order} {...outcomes} />;
}

function Checkout({ order, onSuccess, onDismiss, onFailed }: { order: PaymentOrder } & Outcomes) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  // Made once: a theme that changes at nightfall must not begin a payment anew.
  const [html] = useState(() => buildCheckoutHtml(order, colors, checkoutScriptUrl()));
  const failure = useRef<string | null>(null);

  const close = () => {
    if (failure.current === null) onDismiss();
    else onFailed(failure.current || undefined);
  };
  const onMessage = (text: string) => {
    const { type, ...said } = readCheckoutMessage(text);
    if (type === 'success') onSuccess(said as CheckoutResult);
    else if (type === 'failed') failure.current = (said as { reason: string }).reason;
    else close();
  };
  const mayOpen = (url: string) => {
    const elsewhere = externalPaymentUrl(url);
    // Where no app takes the link, the checkout stays as it was.
    if (elsewhere) links.open(elsewhere).catch(() => {});
    return elsewhere === null;
  };

  return (
    <Modal animationType="slide" onRequestClose={close} aria-label={order.description}>
      <SafeArea edges={['top', 'bottom']} style={styles.window}>
        <HeaderIconButton
          icon="x"
          label={translate('ui.components.bottomSheet.close')}
          onPress={close}
          style={styles.close}
        />
        <WebPage html={html} title={order.description} onMessage={onMessage} mayOpen={mayOpen} />
      </SafeArea>
    </Modal>
  );
}

const useStyles = themed((themeColors) =>
  StyleSheet.create({
    window: { flex: 1, backgroundColor: themeColors.background },
    close: { alignSelf: 'flex-end', margin: 4 },
  }),
);
