import { describeUserAgent } from './describeUserAgent';

const chrome = 'AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0';

test.each([
  [`Mozilla/5.0 (Linux; Android 14; K) ${chrome} Mobile Safari/537.36`, 'Android device, Chrome, smartphone'],
  [
    `Mozilla/5.0 (Linux; Android 14) ${chrome} Mobile Safari/537.36 EdgA/140.0`,
    'Android device, Chrome, smartphone',
  ],
  [`Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${chrome} Safari/537.36 Edg/140.0`, 'Windows PC, Edge, laptop'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Version/18.1 Safari/605.1.15', 'Mac, Safari, laptop'],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) CriOS/140.0 Safari/604.1',
    'iPhone, Chrome, smartphone',
  ],
  ['Mozilla/5.0 (X11; Linux x86_64; rv:140.0) Gecko/20100101 Firefox/140.0', 'Linux PC, Firefox, laptop'],
  ['okhttp/4.12.0', 'Mobile device, App, smartphone'],
  ['curl/8.5.0', 'Unknown device, Browser, smartphone'],
  ['', 'Unknown device, No device details, smartphone'],
])('%s is a %s', (agent, expected) => {
  const { name, detail, icon } = describeUserAgent(agent);
  expect([name, detail, icon].join(', ')).toBe(expected);
});
