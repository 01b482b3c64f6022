import { type TextKey, translate } from '../../../i18n/translate';

type DeviceLabel = { name: string; detail: string; icon: 'smartphone' | 'laptop' };

/** A name of its own, which is the same in every language, or a text. */
type Words = { name: string } | { text: TextKey };
type Rule = Words & { agent: RegExp; isLaptop?: true };

const APP = /okhttp|cfnetwork|expo/;

// Agents name others that came before them: the first rule that fits counts.
const DEVICES: Rule[] = [
  { agent: /iphone/, name: 'iPhone' },
  { agent: /ipad/, name: 'iPad' },
  { agent: /android/, text: 'ui.lib.deviceLabel.androidDevice' },
  { agent: /macintosh|mac os/, name: 'Mac', isLaptop: true },
  { agent: /windows/, text: 'ui.lib.deviceLabel.windowsPc', isLaptop: true },
  { agent: /linux/, text: 'ui.lib.deviceLabel.linuxPc', isLaptop: true },
  { agent: APP, text: 'ui.lib.deviceLabel.mobileDevice' },
];

const BROWSERS: Rule[] = [
  { agent: /edg\//, name: 'Edge' },
  { agent: /chrome|crios/, name: 'Chrome' },
  { agent: /firefox|fxios/, name: 'Firefox' },
  { agent: /safari/, name: 'Safari' },
  { agent: APP, text: 'ui.lib.deviceLabel.app' },
];

const inWords = (words: Words) => ('name' in words ? words.name : translate(words.text));

/** What a signed-in device is, as far as its requests tell. */
export const describeUserAgent = (userAgent: string | null | undefined): DeviceLabel => {
  const agent = userAgent?.toLowerCase();
  const find = (rules: Rule[]) => rules.find((rule) => agent && rule.agent.test(agent));
  const device = find(DEVICES);
  return {
    name: inWords(device ?? { text: 'ui.lib.deviceLabel.unknownDevice' }),
    detail: inWords(
      find(BROWSERS) ?? { text: agent ? 'ui.lib.deviceLabel.browser' : 'ui.lib.deviceLabel.noDetails' },
    ),
    icon: device?.isLaptop ? 'laptop' : 'smartphone',
  };
};
