import { publicArea } from './area';

/**
 * The app hands this page the HTML that it would show in a web view on a phone. Sandboxed without an origin, its scripts
 * reach neither the app nor the sign-in, which lies in the browser's storage.
 */
const POLICY = "sandbox allow-scripts allow-forms allow-popups; frame-ancestors 'self'; object-src 'none'";

const PAGE = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<title>Page</title>
<script>
addEventListener('message', ({ source, data }) => {
  if (parent === window || source !== parent) return;
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') };
  document.open();
  document.write(data);
  document.close();
});
</script>
</html>
`;

export const pageHost = publicArea('/page-host', ({ get }) => {
  get('/', ({ context }) => context.html(PAGE, 200, { 'content-security-policy': POLICY }));
});
