/** What the checkout's page itself can show. */
const PAGES = ['http', 'https', 'about', 'data', 'blob', 'javascript', 'file'];

const INTENT = 'intent://';

const schemeOf = (url: string) => /^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase();

/** The link of another app, such as one that pays by UPI, for the phone to open; null for what stays in the checkout. */
export const externalPaymentUrl = (url: string): string | null => {
  const scheme = schemeOf(url);
  if (!scheme || PAGES.includes(scheme)) return null;
  if (!url.toLowerCase().startsWith(INTENT)) return url;
  // intent://pay?pa=shop#Intent;scheme=upi;package=…;end
  const [address = '', parameters = ''] = url.slice(INTENT.length).split('#Intent;');
  const named = /(?:^|;)scheme=([^;]+)/.exec(parameters)?.[1];
  return named ? `${named}://${address}` : null;
};
