import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { ensureBrowser } from '../scripts/ensureBrowser.mjs';
import { findBrowser } from '../scripts/findBrowser.mjs';
import { drawingOf } from './drawing';
import { follow, openPages, signUpPriya } from './openPages';
import { seenIn } from './outOfReach';
import { type Element, type Screen, startScreen } from './startScreen';

const FOLDER = join(__dirname, 'pictures');
const FACES = ['400Regular', '500Medium', '600SemiBold', '700Bold', '800ExtraBold'];
const STYLE = `
  body { margin: 0 }
  div, p { position: absolute; box-sizing: border-box; border: 0 solid }
  p { position: static; margin: 0; white-space: pre-wrap; overflow-wrap: break-word;
    display: -webkit-box; -webkit-box-orient: vertical; overflow: hidden }
`;

const sheetsIn = (element: Element): Element[] => [
  ...(element.name === 'RCTModalHostView' ? [element] : []),
  ...seenIn(element).flatMap(sheetsIn),
];

/** How much of the page a screen as high as `whole` hides, or of the sheet that lies over it. */
const beyond = (drawn: Element[], { layOut }: Screen, whole: number) => {
  const places = layOut(drawn, whole);
  const sheet = drawn.flatMap(sheetsIn).at(-1);
  const heightOf = (element?: Element) => places.get(element?.tag ?? -1)?.inside.height ?? 0;
  const hiddenIn = (element: Element): number => {
    const own = element.name === 'RCTScrollView' ? heightOf(element.children[0]) - heightOf(element) : 0;
    return Math.max(own, 0, ...seenIn(element).map(hiddenIn));
  };
  return Math.ceil(Math.max(...(sheet ? [sheet] : drawn).map(hiddenIn)));
};

const faceOf = (weight: string) => {
  const file = require.resolve(`@expo-google-fonts/inter/${weight}/Inter_${weight}.ttf`);
  return `@font-face { font-family: Inter_${weight}; src: url(data:font/ttf;base64,${readFileSync(file, 'base64')}) }`;
};

const main = async () => {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      width: { type: 'string', default: '390' },
      height: { type: 'string', default: '844' },
      letters: { type: 'string', default: '1' },
      language: { type: 'string', default: 'en' },
      dark: { type: 'boolean', default: false },
      tap: { type: 'string', multiple: true, default: [] },
    },
  });
  const [width, height, letters] = [Number(values.width), Number(values.height), Number(values.letters)];
  if (!(letters <= 3)) throw new Error('--letters is a factor, such as 1.3');
  await ensureBrowser();
  const screen = await startScreen({ width, height, letters, dark: values.dark });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width, height } });
  await page.route('https://quvera.example/**', (route) =>
    route.fulfill({ path: join(__dirname, '../public', new URL(route.request().url()).pathname) }),
  );
  await page.setContent(`<style>${STYLE}${FACES.map(faceOf).join('')}</style>`);

  const priya = await signUpPriya(screen);
  await priya.ask('PATCH', '/users/me', { languagePreference: values.language });
  const unknown = positionals.find((asked) => !priya.pages.some(({ name }) => name === asked));
  if (unknown) throw new Error(`No page is called ${unknown}`);
  const pages = priya.pages.filter(({ name }) => !positionals.length || positionals.includes(name));
  mkdirSync(FOLDER, { recursive: true });
  for await (const { name, phone } of openPages({ ...priya, pages }, screen)) {
    await follow(phone, values.tap);
    const drawn = phone.drawn();
    let [long, hidden] = [height, beyond(drawn, screen, height)];
    // A sheet takes only a part of what the screen grows by, and a list that is always as high next to nothing.
    while (hidden > 1) {
      const left = beyond(drawn, screen, long + hidden);
      if (left > hidden / 2) break;
      long += hidden;
      hidden = left;
    }
    await page.setViewportSize({ width, height: long });
    await page.evaluate(
      (html) => {
        document.body.innerHTML = html;
        return document.fonts.ready;
      },
      drawingOf(drawn, screen, long),
    );
    await page.screenshot({ path: join(FOLDER, `${name}.png`) });
  }
  await browser.close();
  console.log(`The pictures are in ${FOLDER}`);
  // The server is one for tests, which would now be told how they went.
  process.exit();
};

main().catch((error) => {
  // Once the app is open, it would be told of this, and the command would never end.
  console.error(error);
  process.exit(1);
});
