// Stands in for a provider's checkout: it asks for no card, and moves no money.
(() => {
  const payAddress = new URL('pay', document.currentScript.src);

  const rupees = (paise) =>
    (paise / 100).toLocaleString('en-IN', { style: 'currency', currency: 'INR', minimumFractionDigits: 0 });

  const add = (parent, tag, text, style, onClick) => {
    const element = document.createElement(tag);
    element.textContent = text;
    element.style.cssText = style;
    if (onClick) element.addEventListener('click', onClick);
    parent.append(element);
    return element;
  };

  const BUTTON =
    'font:inherit;min-height:48px;padding:12px;border-radius:12px;border:1px solid #3b5b92;cursor:pointer;';
  const FILLED = `${BUTTON}background:#1f4e9c;color:#fff;font-weight:600;`;
  const PLAIN = `${BUTTON}background:#fff;color:#1f3a68;`;

  window.Razorpay = class {
    constructor(options) {
      this.options = options;
      this.listeners = [];
    }

    on(event, listener) {
      if (event === 'payment.failed') this.listeners.push(listener);
    }

    open() {
      const { name, description, amount, order_id: orderId, handler, modal } = this.options;
      document.documentElement.lang = 'en';
      document.title = 'Demo checkout';
      const page = add(
        document.body,
        'main',
        '',
        'box-sizing:border-box;display:grid;gap:12px;max-width:420px;margin:0 auto;padding:24px 16px;font:16px/1.4 system-ui,sans-serif;color:#14213a;background:#fff;min-height:100vh;align-content:start;',
      );
      add(page, 'h1', name, 'font-size:20px;margin:0;');
      add(page, 'p', description, 'margin:0;');
      add(page, 'p', rupees(amount), 'margin:0;font-size:32px;font-weight:700;');
      add(page, 'p', 'This is a demo checkout. No money moves, and nobody asks for your card.', 'margin:0;');
      const notice = add(page, 'p', '', 'margin:0;color:#a3161c;min-height:24px;');
      notice.setAttribute('role', 'status');

      const pay = async () => {
        payButton.disabled = true;
        notice.textContent = '';
        payAddress.search = new URLSearchParams({ orderId });
        try {
          const answer = await fetch(payAddress, { method: 'POST' });
          if (!answer.ok) throw new Error(String(answer.status));
          handler(await answer.json());
        } catch {
          // An order is paid only once, however often this is pressed.
          notice.textContent = "The checkout can't be reached. Try again.";
          payButton.disabled = false;
        }
      };
      const fail = () => {
        const reason = 'Your bank declined the payment. Nothing was charged.';
        notice.textContent = reason;
        for (const listener of this.listeners) listener({ error: { description: reason } });
      };
      const payButton = add(page, 'button', `Pay ${rupees(amount)}`, FILLED, pay);
      add(page, 'button', 'Let the payment fail', PLAIN, fail);
      add(page, 'button', 'Close', PLAIN, () => modal.ondismiss());
    }
  };
})();
