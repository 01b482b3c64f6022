import type { Page } from '@playwright/test';
import {
  api,
  enlargeText,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  logIn,
  logOut,
  newAccount,
  openAsMember,
  registerWithPlan,
  signIn,
  test,
} from './journey';

const CHAT = '/recovery/ai-coach';
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const composer = (page: Page) => page.getByRole('textbox', { name: 'Message to AI Coach' });

const say = async (page: Page, text: string) => {
  await composer(page).fill(text);
  await button(page, 'Send message').click();
};

test('a question has an answer that says what it rests on, and can be reported', async ({ page }) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  await api('/meal-logs', { token, body: { mealType: 'lunch', name: 'Thali', calories: 650, proteinG: 21 } });
  await signIn(page, account);
  await button(page, 'AI chat').click();
  await expect(page.getByText('Try one of the topics above')).toBeVisible();
  await expectAccessible(page);

  // At a computer.
  await composer(page).fill('How much protein should I aim for?');
  await composer(page).press('Enter');
  // What a screen reader is told lies beside the page.
  const shown = page.locator('#root');
  await expect(shown.getByText('You have logged 21 g today.')).toBeVisible();
  await expect(shown.getByText('not an AI model')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Why this?').click();
  await expect(page.getByText('Protein logged today')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Review and correct food logs').click();
  await expect(page.getByRole('heading', { name: 'Meal Timeline' })).toBeVisible();
  await page.getByRole('tab', { name: 'Recovery' }).click();

  await button(page, 'Report this answer').click();
  await expect(button(page, 'Send report')).toBeDisabled();
  await expectAccessible(page);
  await page.getByRole('radio', { name: 'Medically wrong' }).click();
  await button(page, 'Send report').click();
  await expect(page.getByRole('dialog', { name: 'Report sent' })).toBeVisible();
  await button(page, 'OK').click();

  // The whole conversation can go, after a question.
  await button(page, 'AI Coach settings').click();
  await expect(page.getByText(/^1 of 20 messages used/)).toBeVisible();
  await button(page, 'Clear conversation').click();
  await button(page, 'Delete conversation').click();
  await expect(page.getByText('Try one of the topics above')).toBeVisible();
});

test('in large letters, too, the first press sends a message', async ({ page }) => {
  await enlargeText(page, 130);
  await openAsMember(page);
  await page.goto(CHAT);
  await say(page, 'What should I eat after training?');
  await expect(composer(page)).toBeEmpty();
  await expect(button(page, 'Why this?')).toBeVisible();
});

test('a number to call stays in sight, and one tap says that all is well', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await openAsMember(page);
  await page.goto(CHAT);
  await say(page, 'chest pain');
  const answer = page.locator('#root').getByText(/^Call 112 now/);
  await expect(answer).toBeInViewport({ ratio: 1 });
  await expect(button(page, 'Suggest a chest exercise')).toHaveCount(0);
  await expectAccessible(page);
  await button(page, "I'm fine").click();
  await expect(page.locator('#root').getByText(/^I'm glad/)).toBeVisible();
  await say(page, 'Suggest a chest exercise');
  await expect(page.locator('#root').getByText(/For your chest, try/)).toBeVisible();
});

test('an answer that is too high for its place begins in sight, until the member moves it', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await enlargeText(page, 150);
  await openAsMember(page);
  await page.goto(CHAT);
  await say(page, 'chest pain');
  const answer = page.locator('#root').getByText(/^Call 112 now/);
  const top = async () => (await answer.boundingBox())!.y;
  const prompts = (await button(page, 'Training Plan').boundingBox())!;
  await expect.poll(top).toBeGreaterThan(prompts.y + prompts.height);
  const before = await top();
  await answer.hover();
  await page.mouse.wheel(0, 100);
  await expect.poll(top).toBeLessThan(before - 50);
});

test('in a wide window the wheel also moves a chat that the mouse is beside', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 500 });
  await openAsMember(page);
  await page.goto(CHAT);
  await say(page, 'chest pain');
  const question = page.locator('#root').getByText('chest pain', { exact: true });
  await expect(page.locator('#root').getByText(/^Call 112 now/)).toBeInViewport();
  await expect(question).not.toBeInViewport();
  await page.mouse.move(100, 200);
  await page.mouse.wheel(0, -500);
  await expect(question).toBeInViewport();
});

test('a laptop that shows everything at twice its size has room for an answer', async ({ page }) => {
  await openAsMember(page);
  await page.setViewportSize({ width: 683, height: 312 });
  await page.goto(CHAT);
  await say(page, 'chest pain');
  const answer = page.locator('#root').getByText(/^Call 112 now/);
  await answer.scrollIntoViewIfNeeded();
  await expect(answer).toBeInViewport();
  await expect(page.getByRole('tab', { name: 'Food' })).toBeInViewport({ ratio: 1 });
});

test('a message that fails is there after the app was closed, and arrives once', async ({ page }) => {
  await openAsMember(page);
  await page.goto(CHAT);
  await expect(composer(page)).toBeVisible();
  // The server gets it, but no answer comes back, and nothing can be read.
  await page.route('**/api/ai-coach/messages', async (route) => {
    if (route.request().method() === 'POST') await route.fetch();
    await route.abort();
  });
  await say(page, ' How should I plan my week? ');
  await expect(page.getByText('is taking a pause')).toBeVisible();
  await expect(page.getByText('Asha · Unsent draft')).toBeVisible();
  await expectAccessible(page);
  await page.reload();
  await expect(composer(page)).toHaveValue('How should I plan my week?');
  // Until it is sent again nothing can be read: the page would find by itself that it has arrived.
  let isSentAgain = false;
  await page.route('**/api/ai-coach/messages', (route) => {
    isSentAgain ||= route.request().method() === 'POST';
    return isSentAgain ? route.continue() : route.abort();
  });
  await button(page, 'Send message').click();
  await expect(button(page, 'Report this answer')).toHaveCount(1);
  await expect(page.getByText('How should I plan my week?', { exact: true })).toHaveCount(1);
  await expect(composer(page)).toHaveValue('');

  // One that arrives while the answer can't be read.
  await page.route('**/api/ai-coach/messages', (route) =>
    route.request().method() === 'GET' ? route.abort() : route.continue(),
  );
  await say(page, 'Suggest a leg exercise');
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(page.getByText('Suggest a leg exercise')).toBeVisible();
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await button(page, 'Try again').click();
  await expect(button(page, 'Report this answer')).toHaveCount(2);

  // Another that never left, on the pause page.
  await goOffline(page);
  await say(page, 'Suggest a back exercise');
  await expect(button(page, 'Retry with this draft')).toBeEnabled();
  await goOnline(page);
  await button(page, 'Retry with this draft').click();
  await expect(button(page, 'Report this answer')).toHaveCount(3);

  // Of a prompt that fails there is no draft.
  await goOffline(page);
  await button(page, 'Training Plan').click();
  await expect(button(page, 'Retry with this draft')).toBeDisabled();
});

test('a chat that is opened again shows the message under way', async ({ page }) => {
  await openAsMember(page);
  await page.goto(CHAT);
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/api/ai-coach/messages', async (route) => {
    if (route.request().method() === 'POST') await answered;
    await route.continue();
  });
  await say(page, 'How should I plan my week?');
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Today' }).click();
  await button(page, 'AI chat').click();
  await expect(page.getByText('How should I plan my week?')).toBeVisible();
  await expect(composer(page)).toHaveValue('');
  await expect(button(page, 'Training Plan')).toBeDisabled();
  answer();
  await expect(button(page, 'Report this answer')).toBeVisible();
  await expect(page.getByText('How should I plan my week?', { exact: true })).toHaveCount(1);
});

test('after twenty messages the next one waits for tomorrow', async ({ page }) => {
  await page.clock.install();
  const account = newAccount();
  const token = await registerWithPlan(account);
  for (let count = 0; count < 19; count += 1) {
    await api('/ai-coach/messages', { token, body: { content: 'Hello', clientId: `${count}` } });
  }
  await signIn(page, account, CHAT);
  await expect(composer(page)).toBeEditable();
  await api('/ai-coach/messages', { token, body: { content: 'Hello', clientId: 'another phone' } });
  await say(page, 'What about now?');
  await button(page, 'AI limit reached. See options').click();
  // Who can't write any more that they are in danger.
  await expect(page.getByText(/^In danger\? Call 112.+14416/)).toBeInViewport();
  await expectAccessible(page);
  await expect(page.getByText(/^20 of 20 messages used/)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(composer(page)).toHaveValue('What about now?');
  await expect(composer(page)).not.toBeEditable();
  await expectAccessible(page);

  await api('/test-controls/clock', { token, body: { minutes: 24 * 60 } });
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.clock.fastForward(31_000);
  await page.getByRole('tab', { name: 'Recovery' }).click();
  await expect(composer(page)).toBeEditable();
  await button(page, 'Send message').click();
  await expect(page.getByText('What about now?')).toBeVisible();
});

test('without an AI service the page says so', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  await page.route('**/api/ai/status', (route) => route.fulfill({ json: { configured: false } }));
  await openAsMember(page);
  await page.goto(CHAT);
  await expect(page.getByText("AI Coach isn't available yet")).toBeVisible();
  await expectAccessible(page);
  expect(asked.filter((path) => path.startsWith('/api/ai-coach'))).toEqual([]);
});

test('the next member on the phone sees nothing of it', async ({ page }) => {
  const [first, second] = [newAccount(), newAccount('Ravi Das')];
  await registerWithPlan(first);
  await registerWithPlan(second);
  await signIn(page, first, CHAT);
  await say(page, 'How should I plan my week?');
  await expect(button(page, 'Report this answer')).toBeVisible();
  await page.route('**/api/ai-coach/messages', (route) => route.abort());
  await say(page, 'My secret draft');
  await expect(page.getByText('is taking a pause')).toBeVisible();
  await page.unrouteAll({ behavior: 'ignoreErrors' });

  await page.goto('/today');
  await logOut(page);
  await logIn(page, second);
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  await page.goto(CHAT);
  await expect(page.getByText('Try one of the topics above')).toBeVisible();
  await expect(composer(page)).toHaveValue('');
});
