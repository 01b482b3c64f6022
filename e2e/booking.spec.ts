import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { api, expect, expectAccessible, newAccount, register, signIn, test } from './journey';

const NEHA = 'neha-kulkarni&offeringId=neha-kulkarni-performance';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true });
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true });

/** A member whom a professional has accepted, on a page of theirs. */
const openAccepted = async (page: Page, address: string, fullName = 'Ravi Rao') => {
  const account = newAccount();
  const token = await register(account);
  const state = (status: string) =>
    api('/test-controls/coaching-state', { token, body: { fullName, status } });
  await state('accepted');
  await signIn(page, account, address);
  return {
    token,
    pass: (minutes: number) => api('/test-controls/clock', { token, body: { minutes } }),
    trouble: (trouble: string) => api('/test-controls/booking-trouble', { token, body: { trouble } }),
  };
};

/**
 * Chooses a free time, on that day or the next one that has any. Journeys that run side by side begin on other days, and take
 * another time where two of them come to the same one.
 */
const pickTime = async (
  page: Page,
  day: number,
  names = ['Choose a date', 'Choose a time'],
  time = day,
): Promise<void> => {
  const [days, times] = names.map((name) => page.getByRole('radiogroup', { name }).getByRole('radio'));
  const free = times!.and(page.locator(':not([aria-disabled=true])'));
  await days!.nth(day).click();
  await expect(free.first().or(page.getByText(/Try another day/))).toBeVisible();
  const count = await free.count();
  if (count === 0) return pickTime(page, day + 1, names, time);
  await free.nth(Math.min(time, count - 1)).click();
};

/** It waits until the phone has asked again whether a credit could pay. */
const confirmBooking = (page: Page) =>
  button(page, 'Confirm booking').and(page.locator(':not([aria-busy=true])')).click();

const checkout = (page: Page) => page.frameLocator('dialog iframe');
const pay = (page: Page) =>
  checkout(page)
    .getByRole('button', { name: /^Pay ₹/ })
    .click();

test('a session is paid for, put into a calendar, joined and rated', async ({ page }) => {
  const { pass } = await openAccepted(page, '/more/coaching');
  await button(page, /^Ravi Rao, .* View request$/).click();
  await button(page, /^Pick a time/).click();
  await expect(heading(page, 'Book a session')).toBeVisible();
  await page.getByRole('radio', { name: /^Strength session/ }).click();
  await expect(page.getByText('Choose a time to continue.')).toBeVisible();
  await pickTime(page, 2);
  await page.getByRole('textbox', { name: 'Have a coupon? Enter code' }).fill('first500');
  await expect(page.getByText('₹1,200 + ₹216 GST = ₹1,416').last()).toBeVisible();
  await expectAccessible(page);

  // The bank declines, and the form stays as it was.
  await confirmBooking(page);
  await expect(checkout(page).getByText('₹826', { exact: true })).toBeVisible();
  await checkout(page).getByRole('button', { name: 'Let the payment fail' }).click();
  await checkout(page).getByRole('button', { name: 'Close' }).click();
  await expect(dialog(page, "Payment didn't go through")).toContainText('Nothing was charged.');
  await dialog(page, "Payment didn't go through").getByRole('button', { name: 'OK' }).click();

  await confirmBooking(page);
  await pay(page);
  await expect(heading(page, 'Session booked')).toBeVisible();
  await expect(page.locator('[aria-live=polite]').filter({ hasText: 'Session booked' })).toHaveCount(1);
  await expect(page.getByText('You paid ₹826 (₹700 + ₹126 GST).')).toBeVisible();
  await expectAccessible(page);
  const download = page.waitForEvent('download');
  await button(page, 'Add to calendar').click();
  const invite = await readFile(await (await download).path(), 'utf8');
  expect(invite).toContain('SUMMARY:Strength session with Ravi Rao\r\n');

  // Nothing leads back to a form for what is settled.
  await page.goBack();
  await button(page, /^Next session,/).click();
  await expect(heading(page, 'Session Details')).toBeVisible();
  await expect(page.getByText(/^The link is ready\. You can join from/)).toBeVisible();
  await expectAccessible(page);
  const start = /DTSTART:(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)/.exec(invite)!.slice(1).map(Number);
  const startsAt = Date.UTC(start[0]!, start[1]! - 1, start[2], start[3], start[4]);
  await pass(Math.ceil((startsAt - Date.now()) / 60_000) + 1);
  await page.clock.setSystemTime(startsAt + 60_000);
  await page.reload();
  await page.context().route('https://meet.quvera.example/**', (route) => route.fulfill({ body: 'Hello' }));
  const meeting = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Join your video session with Ravi' }).click();
  expect((await meeting).url()).toMatch(/^https:\/\/meet\.quvera\.example\//);
  await (await meeting).close();

  await expect(page.getByText('Did nobody come?', { exact: false })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Rate this session').click();
  await expect(button(page, 'Submit rating')).toBeDisabled();
  await page.getByRole('radio', { name: '4 of 5, Good' }).click();
  await page.getByRole('checkbox', { name: 'On time' }).click();
  await page.getByRole('textbox').fill('Thank you');
  await expectAccessible(page);
  await button(page, 'Submit rating').click();
  await expect(button(page, 'Your rating, 4 of 5. Edit')).toBeVisible();
  await page.goto('/more/purchases');
  await expect(page.getByText(/· FIRST500$/)).toBeVisible();
  await expectAccessible(page);
});

test('paid, with the time gone: another time is picked for the same money', async ({ page }) => {
  const { trouble } = await openAccepted(
    page,
    '/more/book?professionalId=ravi-rao&offeringId=ravi-rao-strength',
  );
  await trouble('booking fails');
  await pickTime(page, 4);
  await confirmBooking(page);
  await pay(page);
  await expect(dialog(page, 'Your payment went through')).toContainText("you won't be charged again");
  await dialog(page, 'Your payment went through').getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Already paid.', { exact: false }).last()).toBeVisible();
  await expectAccessible(page);

  // The way by the request leads there, too.
  await page.goto('/more/coaching');
  await button(page, /^Ravi Rao, .* View request$/).click();
  await expect(heading(page, "We couldn't connect you to Ravi yet")).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Pick another time').click();
  await pickTime(page, 5);
  await button(page, 'Book this time').click();
  await expect(heading(page, 'Session booked')).toBeVisible();
  await page.goto('/more/purchases');
  await expect(page.getByText('−₹1,416')).toHaveCount(1);
  await expect(page.getByText('Access not activated')).toHaveCount(0);
});

test('whoever has paid, has no time yet and blocks the professional has the money back', async ({ page }) => {
  const address = '/more/book?professionalId=ravi-rao&offeringId=ravi-rao-strength';
  const { token, trouble } = await openAccepted(page, address);
  await trouble('booking fails');
  await pickTime(page, 9);
  await confirmBooking(page);
  await pay(page);
  await expect(dialog(page, 'Your payment went through')).toBeVisible();
  await api('/coaching/conversations/ravi-rao/block', { token, method: 'POST' });
  await page.goto(address);
  await expect(
    page.getByText('what you paid for this session goes back to you.', { exact: false }),
  ).toBeVisible();
  await expectAccessible(page);
  await button(page, 'View request').click();
  await expect(button(page, 'Try again')).toHaveCount(0);
  await expectAccessible(page);
  await button(page, 'Change fitness professional (Ravi)').click();
  await page.getByRole('radio').last().click();
  await button(page, 'Find New Fitness Coach').click();
  await page.goto('/more/purchases');
  await expect(page.getByText('Refund in progress').first()).toBeVisible();
});

test('a session is booked also when the app is closed before it hears of the payment', async ({ page }) => {
  await openAccepted(page, '/more/book?professionalId=ravi-rao&offeringId=ravi-rao-strength');
  await page.route('**/payments/razorpay/verify', (route) => route.abort());
  await pickTime(page, 6);
  await confirmBooking(page);
  await pay(page);
  await expect(dialog(page, "We're checking your payment")).toContainText("Don't pay again.");
  await page.goto('/more/sessions');
  await expect(button(page, 'Session with Ravi Rao')).toBeVisible();
});

test('a cancelled session becomes a credit that pays for the next one', async ({ page }) => {
  await openAccepted(page, '/more/book?professionalId=ravi-rao&offeringId=ravi-rao-strength');
  await pickTime(page, 8);
  await page.getByRole('textbox', { name: 'Have a coupon? Enter code' }).fill('first500');
  await confirmBooking(page);
  await pay(page);
  await expect(heading(page, 'Session booked')).toBeVisible();
  await page.goto('/more/sessions');
  await expectAccessible(page);
  await button(page, 'Session with Ravi Rao').click();
  await button(page, 'Cancel session').click();
  await dialog(page, 'Cancel this session?').getByRole('button', { name: 'Cancel session' }).click();
  await expect(page.getByText('₹826 to use with any coach')).toBeVisible();
  await expect(page.getByText('Session cancelled', { exact: true })).toHaveCount(0);
  await expectAccessible(page);

  await button(page, 'Book Another Session').click();
  await page.getByRole('radio', { name: /^Strength session/ }).click();
  await page.getByRole('checkbox', { name: /^Use a session credit/ }).click();
  await expect(page.getByRole('textbox', { name: /coupon/ })).toHaveCount(0);
  await pickTime(page, 8);
  await expectAccessible(page);
  await button(page, 'Book with credit').click();
  await expect(heading(page, 'Session booked')).toBeVisible();
  await expect(page.getByText('Nothing is charged to your card.', { exact: false }).last()).toBeVisible();
  await expect(page.getByText('PAID', { exact: true })).toHaveCount(0);
  // At the time of the one that was cancelled.
  await page.goto('/more/coaching');
  await button(page, /^Next session,/).click();
  await expect(heading(page, 'Session Details')).toBeVisible();
  await page.goto('/more/credits');
  await expect(page.getByText('Used', { exact: true })).toBeVisible();
  await expectAccessible(page);
  await page.goto('/more/purchases');
  await expect(page.getByText('Credited', { exact: true })).toBeVisible();
});

test('a session that is booked some time after its payment says so until then', async ({ page }) => {
  const address = '/more/book?professionalId=ravi-rao&offeringId=ravi-rao-strength';
  const { pass, trouble } = await openAccepted(page, address);
  await trouble('booking comes later');
  await pickTime(page, 7);
  await confirmBooking(page);
  await pay(page);
  await dialog(page, 'Payment received').getByRole('button', { name: 'OK' }).click();
  await page.goto(address);
  await expect(heading(page, 'Payment received')).toBeVisible();
  await expect(button(page, 'Pick a time')).toHaveCount(0);
  await expectAccessible(page);
  await button(page, 'View request').click();
  await expect(page.getByText('Starting your coaching…')).toBeVisible();
  await pass(2);
  await page.goto('/more/sessions');
  await expect(button(page, 'Session with Ravi Rao')).toBeVisible();
});

test('a new time that the professional asks for is accepted, and the session moved once more', async ({
  page,
}) => {
  const { pass } = await openAccepted(page, `/more/book?professionalId=${NEHA}`, 'Neha Kulkarni');
  await pickTime(page, 3);
  await confirmBooking(page);
  await pay(page);
  await expect(heading(page, 'Session booked')).toBeVisible();
  await pass(1);
  for (const address of ['/more/coaching', '/more/team']) {
    await page.goto(address);
    await expect(page.getByText('New time proposed')).toBeVisible();
  }
  await page.goto('/more/sessions');
  await button(page, 'Session with Neha Kulkarni, New time proposed').click();
  await expectAccessible(page);
  await button(page, 'Accept new time').click();
  await expect(page.getByText(/^Moved to/)).toBeVisible();
  await expect(button(page, 'Accept new time')).toHaveCount(0);

  await button(page, 'Reschedule').click();
  await pickTime(page, 10, ['Day', 'Time']);
  await expectAccessible(page);
  await button(page, /^Move to/).click();
  await expect(heading(page, 'Session Details')).toBeVisible();
  await expect(page.getByText(/^Moved to/)).toBeVisible();
});

test('a payment that booked nothing does so at a second try, and a new time can be declined', async ({
  page,
}) => {
  const { pass, trouble } = await openAccepted(page, `/more/book?professionalId=${NEHA}`, 'Neha Kulkarni');
  await trouble('booking fails');
  await pickTime(page, 8);
  await confirmBooking(page);
  await pay(page);
  await expect(dialog(page, 'Your payment went through')).toBeVisible();
  await page.goto('/more/coaching');
  await button(page, /^Neha Kulkarni, .* View request$/).click();
  await button(page, 'Try again').click();
  await expect(heading(page, 'Session booked')).toBeVisible();

  await pass(1);
  await page.goto('/more/sessions');
  await button(page, 'Session with Neha Kulkarni, New time proposed').click();
  await button(page, 'Decline').click();
  const question = dialog(page, 'Decline the new time?');
  await expect(question).toContainText('valid for 90 days');
  await question.getByRole('button', { name: 'Decline and cancel' }).click();
  await expect(page.getByText('₹2,124 to use with any coach')).toBeVisible();
  await page.goto('/more/credits');
  await expect(page.getByText(/^You declined Neha Kulkarni's new time/)).toBeVisible();
});
