import { translate } from '../../../i18n/translate';
import { secureStore } from '../../../platform/secureStore';

const KEY = 'pendingAcquisitionContext';
const LONGEST_CODE = 64;

const decoded = (segment: string) => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
};

const segmentsOf = (link: string) => {
  const [, scheme = '', address = ''] =
    link.replace(/[?#].*/s, '').match(/^(?:([a-z][a-z\d+.-]*):\/\/)?(.*)$/is) ?? [];
  const marker = address.indexOf('/--/');
  const path = marker < 0 ? address : address.slice(marker + '/--/'.length);
  const segments = path.replace(/^\/+|\/+$/g, '').split('/');
  // A web address begins with its host; the app's own links begin with the path.
  return marker < 0 && /^https?$/i.test(scheme) ? segments.slice(1) : segments;
};

const queryOf = (link: string) => {
  const start = link.indexOf('?');
  return new URLSearchParams(start < 0 ? '' : link.slice(start + 1).replace(/#.*/s, ''));
};

const kindAndCode = (link: string): [kind: string | null, code: string | null] => {
  const segments = segmentsOf(link);
  const [form, code = ''] = segments;
  switch (form?.toLowerCase()) {
    case 'join': {
      const query = queryOf(link);
      return [query.get('source'), query.get('code')];
    }
    case 'gym':
      return segments.length === 2 ? ['gym', decoded(code)] : [null, null];
    case 'r':
      return segments.length === 2 ? ['creator', decoded(code)] : [null, null];
    default:
      return [null, null];
  }
};

/** Reads who invited the member from an invitation link: "gym:CODE" or "creator:CODE". */
export const parseAcquisitionContext = (link: unknown): string | null => {
  if (typeof link !== 'string') return null;
  const [kind, untrimmed] = kindAndCode(link);
  const code = untrimmed?.trim() ?? '';
  if ((kind !== 'gym' && kind !== 'creator') || !code || code.length > LONGEST_CODE) return null;
  return `${kind}:${code}`;
};

export const getStoredAcquisitionContext = () => secureStore.get(KEY);
export const clearStoredAcquisitionContext = () => secureStore.remove(KEY);

/** The first invitation counts until the next attempt to sign up. */
export const captureAcquisitionContext = async (link: unknown) => {
  const context = parseAcquisitionContext(link);
  if (context && !(await getStoredAcquisitionContext())) await secureStore.set(KEY, context);
};

export const describeAcquisitionContext = (context: string): string | null => {
  const [kind, ...rest] = context.split(':');
  const code = rest.join(':');
  if (!code) return null;
  if (kind === 'gym') return translate('ui.lib.inviteLinks.invitedViaGym', { code });
  if (kind === 'creator') return translate('ui.lib.inviteLinks.invitedViaCreator', { code });
  return null;
};

export const gymCodeFromContext = (context: string | null): string | null =>
  (context?.startsWith('gym:') && context.slice('gym:'.length).trim()) || null;
