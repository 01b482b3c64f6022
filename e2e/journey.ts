import { test as base, expect, type Locator, type Page, type Request } from '@playwright/test';
import axe, { type AxeResults } from 'axe-core';
import { forget, MISSING } from '../scripts/missingOnPhones';
import { loseAnswers } from './loseAnswers';
import { moveClock, movedBy } from './morning';

const baseURL = process.env.BASE ?? '';

export type Account = { fullName: string; email: string; password: string };

let accounts = 0;
/** An account nobody has yet; journeys run side by side on one server. */
export const newAccount = (fullName = 'Asha Verma'): Account => {
  accounts += 1;
  return {
    fullName,
    email: `member-${process.pid}-${Date.now()}-${accounts}@journeys.example`,
    password: `long-enough-${accounts}`,
  };
};

export const api = async <T>(
  path: string,
  { token, body, method }: { token?: string; body?: unknown; method?: string } = {},
) => {
  const answer = await fetch(`${baseURL}/api${path}`, {
    method: method ?? (body === undefined ? 'GET' : 'POST'),
    headers: {
      ...(body === undefined ? {} : { 'content-type': 'application/json' }),
      ...(token ? { authorization: `Bearer ${token}` } : {}),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(`${path} answered ${answer.status}: ${await answer.text()}`);
  const text = await answer.text();
  return (text ? JSON.parse(text) : null) as T;
};

type Session = { tokens: { accessToken: string; refreshToken: string } };

const RULES = JSON.stringify({
  // A spoken name may say more than the words on a control.
  'label-content-name-mismatch': { enabled: false },
  // Browsers themselves let the keyboard reach what scrolls and holds no control.
  'scrollable-region-focusable': { enabled: false },
});

/** What would keep a member from reading or using the page, in the look in which it is. */
export const seriousFaults = async (page: Page) => {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run({ rules: ${RULES}, resultTypes: ['violations'] })`,
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) => nodes.map(({ html, any }) => `${help}: ${any[0]?.message ?? ''} ${html}`));
};

/** The phone turns light or dark, and the app has followed. */
export const switchTheme = async (page: Page, colorScheme: 'light' | 'dark') => {
  await page.emulateMedia({ colorScheme });
  await expect(page.locator('html')).toHaveCSS('color-scheme', colorScheme);
};

/** Sheets have slid into place, or are gone, and no notice is left that could fade while its contrast is measured. */
const standsStill = async (page: Page) => {
  await page.evaluate(async () => {
    const slides = document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === 1);
    await Promise.allSettled(slides.map(({ finished }) => finished));
  });
  await expect(page.locator('[role=alert][style*=opacity]')).toHaveCount(0);
};

/** For each new page, sheet and dialog, once it stands still. Leaves the page in the look in which it was. */
export const expectAccessible = async (page: Page) => {
  await standsStill(page);
  const isDark = await page.evaluate(() => matchMedia('(prefers-color-scheme: dark)').matches);
  for (const colorScheme of isDark ? (['light', 'dark'] as const) : (['dark', 'light'] as const)) {
    await switchTheme(page, colorScheme);
    expect.soft(await seriousFaults(page), `${page.url()} in ${colorScheme}`).toEqual([]);
  }
};

/** Creates the account on the server, with onboarding done unless told otherwise. */
export const register = async (account: Account, { onboarded = true } = {}) => {
  const { tokens } = await api<Session>('/auth/signup', { body: account });
  if (onboarded) await api('/users/me/onboarding', { token: tokens.accessToken, method: 'PUT', body: {} });
  return tokens.accessToken;
};

/** What a member answered who trains three days a week in a gym. */
const ANSWERS = {
  gender: 'female',
  age: 34,
  dateOfBirth: '1992-03-07',
  weightKg: 64,
  heightCm: 162,
  goals: ['Build Muscle'],
  trainingLevel: 'intermediate',
  dietType: 'Vegetarian',
  allergens: [],
  medicalConditions: [],
  injuries: [],
  trainingDaysPerWeek: 3,
  preferredTrainingDays: ['mon', 'wed', 'fri'],
  sessionLengthMinutes: 60,
  equipmentContext: 'full_gym',
  healthDataSkipped: false,
  healthDataConsent: true,
};

/** Creates the account with a plan to follow. */
export const registerWithPlan = async (account: Account, answers: Partial<typeof ANSWERS> = {}) => {
  const token = await register(account);
  await api('/users/me/onboarding', { token, method: 'PUT', body: { ...ANSWERS, ...answers } });
  await api('/plans/generate', { token, method: 'POST' });
  return token;
};

export const logIn = async (page: Page, { email, password }: Pick<Account, 'email' | 'password'>) => {
  await page.getByRole('button', { name: 'I have an account. Sign In' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Log In' }).click();
};

/** From any page with tabs. */
export const logOut = async (page: Page) => {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('button', { name: 'Open profile' }).click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByRole('button', { name: 'Get Started' })).toBeVisible();
};

/** Signs a member in whose account there is already, and opens a page of theirs. */
export const signIn = async (page: Page, account: Pick<Account, 'email' | 'password'>, address?: string) => {
  await page.goto('/');
  await logIn(page, account);
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  if (address) await page.goto(address);
};

/** Signs a new member in who has answered the first questions. */
export const openAsMember = async (page: Page, account = newAccount()) => {
  await register(account);
  await signIn(page, account);
};

/** Puts an entry into the app's secure store, where the app finds it when it next opens. */
export const storeSecurely = (page: Page, key: string, value: string) =>
  page.evaluate((entry) => localStorage.setItem(`secure/${entry.key}`, entry.value), { key, value });

/** The browser's text size, for whatever is opened from now on. */
export const enlargeText = (page: Page, percent: number) =>
  page.addInitScript((size) => {
    // After the page's element is there, and before the app reads its text size.
    document.addEventListener('readystatechange', () => {
      document.documentElement.style.fontSize = `${size}%`;
    });
  }, percent);

/** The member looks at something else for a moment. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

/** Taps a notification that carries this data; it was delivered just now unless told otherwise. */
export const tapNotification = (page: Page, data: object, deliveredAt = Date.now()) =>
  page.evaluate((detail) => window.dispatchEvent(new CustomEvent('quvera:notification-tap', { detail })), {
    data,
    deliveredAt,
  });

/** Answers the check of the app's lock, for which a browser asks a plain question. */
export const passLockChecks = (page: Page) => page.on('dialog', (question) => question.accept());

/**
 * The phone without a network: the app itself is on the phone, so its files still load, while nothing
 * reaches the server.
 */
export const goOffline = async (page: Page) => {
  const files = new Map<string, { body: Buffer; contentType: string }>();
  await page.route('**/*', async (route) => {
    const { pathname } = new URL(route.request().url());
    if (pathname.startsWith('/api/')) return route.abort('internetdisconnected');
    let file = files.get(pathname);
    if (!file) {
      const answer = await fetch(`${baseURL}${pathname}`);
      file = {
        body: Buffer.from(await answer.arrayBuffer()),
        contentType: answer.headers.get('content-type') ?? 'application/octet-stream',
      };
      files.set(pathname, file);
    }
    return route.fulfill(file);
  });
  await page.context().setOffline(true);
};

export const goOnline = async (page: Page) => {
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await page.context().setOffline(false);
};

/** The answers that the next start without a network will show, as one text. */
export const keptOnPhone = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string>((resolve) => {
        const opening = indexedDB.open('quvera');
        opening.onsuccess = () => {
          const entries = opening.result.transaction('entries').objectStore('entries');
          const names = entries.getAllKeys();
          const reading = entries.getAll();
          reading.onsuccess = () => {
            const kept = new Map(names.result.map((name, place) => [name, reading.result[place]]));
            // Written last: only what it names counts.
            const index = kept.get('vantorel-query-cache') ?? '';
            const counting = [...kept].filter(([name]) => index.includes(JSON.stringify(name)));
            resolve(counting.map(([, text]) => text).join());
          };
        };
      }),
  );

/** A journey is faster than any member: its clicks count as a second apart, and only a double click as hasty. */
const atMembersPace = () => {
  let time = 0;
  const setTime = (event: MouseEvent) => {
    time += event.detail < 2 ? 1000 : 200;
    Object.defineProperty(event, 'timeStamp', { value: time });
  };
  window.addEventListener('click', setTime, true);
};

/** Taps with a hasty finger, whose second tap falls on what the first one brings up. Gives the name of what lies there. */
export const tapHastily = async (page: Page, control: Locator, comesUp: Locator) => {
  await control.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await control.boundingBox())!;
  const place = { x: x + width / 2, y: y + height / 2 };
  await control.click();
  await comesUp.waitFor();
  await standsStill(page);
  const name = await page.evaluate(({ x, y }) => {
    // Unlike a mouse, a finger that taps twice selects no text, which would take the press from a control.
    addEventListener('selectstart', (event) => event.preventDefault(), { once: true });
    const found = document.elementFromPoint(x, y)?.closest('button, [role]');
    return found?.ariaLabel ?? found?.textContent;
  }, place);
  await page.mouse.move(place.x, place.y);
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  return name;
};

/** By the setting SLOWDOWN. Not for every journey: beside it, a page that is opened anew believes itself online again. */
const slowDown = async (page: Page) => {
  const rate = Number(process.env.SLOWDOWN ?? 1);
  if (rate === 1) return;
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate });
};

/** Tells of each change once, however often the app has to send it. */
export const onChange = (page: Page, address: RegExp, tell: (request: Request) => void) => {
  const known = new Set<string>();
  page.on('request', (request) => {
    const key = request.headers()['idempotency-key'];
    if (!key || known.has(key) || !address.test(request.url())) return;
    known.add(key);
    tell(request);
  });
};

export const test = base.extend<object, object>({
  browser: [
    async ({ browser }, use) => {
      const newContext = browser.newContext.bind(browser);
      browser.newContext = async (options) => {
        const context = await newContext(options);
        await context.addInitScript(moveClock, movedBy);
        return context;
      };
      await use(browser);
    },
    { scope: 'worker' },
  ],
  baseURL: async ({}, use) => use(baseURL),
  page: async ({ page }, use) => {
    await page.context().addInitScript(atMembersPace);
    await page.context().addInitScript(loseAnswers);
    await page.context().addInitScript(forget, MISSING);
    await slowDown(page);
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(error.message));
    await use(page);
    expect(faults, 'nothing crashed on the way').toEqual([]);
  },
});

export { expect };
