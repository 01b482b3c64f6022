import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { constants, createContext, runInContext } from 'node:vm';
import type { QueryCache } from '@tanstack/react-query';
import config from '../app.config';
import { exportPhoneScript } from '../scripts/exportApp.mjs';
import { forget, MISSING } from '../scripts/missingOnPhones';
import type { Element, Screen } from './startScreen';

type Headers = [name: string, value: string][];
export type Sent = { url: string; method: string; headers: Headers; body: Uint8Array<ArrayBuffer> | null };
export type Answer = { status: number; headers: Headers; text: string };

/** What the app has stored. */
export type Saved = Record<'secure' | 'stored', Record<string, string>>;

type Options = {
  screen: Screen;
  /** Which the phone is set to, and not the app. */
  language: string;
  startedAt: Date;
  /** The app goes on from there, and adds to it. */
  saved: Saved;
  answer: (sent: Sent) => Promise<Answer>;
};

/** What the files beside this one give the phone. */
type Phone = {
  now(): number;
  runNext(end: number): boolean;
  words(): string[];
  drawn(): Element[];
  press(label: string): void;
  type(label: string, text: string): void;
};

type Navigation = {
  getRootState(): { routeNames: string[] };
  getCurrentRoute(): { name: string } | undefined;
  resetRoot(state: object): void;
};

/** So long after the last answer a page has drawn all that it draws in steps, and asked again for what has failed. */
const CALM_MS = 2500;
/** Of a stack, what tells where the fault is. */
const LINES = 5;

// Where the members are.
process.env.TZ = 'Asia/Kolkata';

let file = '';
let script = '';
let map: SourceMap | undefined;
/** Names the app's files in place of the bundle's lines. */
const withSources = (stack: string) => {
  map ??= new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8')));
  const top = stack.split('\n').slice(0, LINES).join('\n');
  return top.replace(/app\.js:(\d+):(\d+)/g, (place, line, column) => {
    const found = map!.findEntry(Number(line) - 1, Number(column) - 1);
    return 'originalSource' in found ? `${found.originalSource}:${found.originalLine + 1}` : place;
  });
};

let opened = 0;

const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

/** Opens the app on a phone where time passes only while there is nothing else to do. */
export const startPhone = async ({ screen, language, startedAt, saved, answer }: Options) => {
  if (!script) {
    file = await exportPhoneScript();
    script = readFileSync(file, 'utf8');
  }
  opened += 1;
  let asked = 0;
  const complaints: string[] = [];
  const complain = (cause: unknown) => complaints.push(withSources(String(Object(cause).stack ?? cause)));
  // The test runner would end the test there, without the page's name.
  process.removeAllListeners('unhandledRejection');
  process.on('unhandledRejection', complain);
  // It knows the language and nothing else, as the phone's engine does.
  const engine = createContext(constants.DONT_CONTEXTIFY);
  const run = (code: string, filename: string) => runInContext(code, engine, { filename });
  engine.phone = {
    // What is made by chance must differ from what an earlier phone has made.
    seed: opened,
    screen,
    language,
    startedAt: startedAt.getTime(),
    saved,
    config: { ...config, extra: { ...config.extra, apiUrl: 'https://quvera.example/api' } },
    complain,
    ask: async (url: string, init: Omit<Sent, 'url' | 'body'>, body: Sent['body']) => {
      asked += 1;
      try {
        return await answer({ ...init, url, body });
      } finally {
        asked -= 1;
      }
    },
  };
  run(`(${forget})(${JSON.stringify(MISSING)})`, 'missingOnPhones.js');
  for (const name of ['time.js', 'engine.js', 'nativeSide.js', 'screen.js']) {
    run(readFileSync(join(__dirname, name), 'utf8'), name);
  }
  const phone: Phone = engine.phone;
  const refuse = (faults: string[]) => {
    if (faults.length) throw new Error(faults.join('\n'));
  };
  run(script, 'app.js');
  // The next line would only say that there is no app.
  refuse(complaints);
  run("RN$AppRegistry.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true })", 'start');
  const find = (name: string) => {
    const [, place] = new RegExp(`exports\\.${name} = [\\s\\S]*?\\n\\},(\\d+),`).exec(script)!;
    return run(`__r(${place}).${name}`, name);
  };
  const navigation: Navigation = find('rootNavigation');
  const queries: QueryCache = find('queryClient').getQueryCache();
  queries.subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'error') return;
    // Whoever has no gym is told so by a 404.
    if (event.action.error.response?.status !== 404) complain(event.action.error);
  });

  /** Lets the page come to rest, and gives what has gone wrong since the last time. */
  const settle = async () => {
    const end = phone.now() + CALM_MS;
    // Also where nothing waits, a member's next tap comes later.
    engine.setTimeout(() => {}, CALM_MS);
    do await nextTurn();
    while (phone.runNext(asked ? phone.now() : end) || asked);
    return complaints.splice(0);
  };
  refuse(await settle());
  return { ...phone, navigation, settle };
};
