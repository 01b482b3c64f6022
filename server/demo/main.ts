import { createInterface } from 'node:readline/promises';
import { MIN_PASSWORD_LENGTH } from '../../src/lib/account/minPasswordLength';
import { createClock, INDIA_OFFSET_MINUTES } from '../frame/clock';
import { memberCalendar } from '../frame/memberCalendar';
import { openServices } from '../frame/services';
import { readSettings } from '../frame/settings';
import { newToken } from '../frame/vault';
import { writeCycleBackup } from './cycleBackup';
import { fillDemo } from './fillDemo';

const askForPassword = async () => {
  const made = newToken().slice(0, 12);
  if (!process.stdin.isTTY) return made;
  const terminal = createInterface({ input: process.stdin, output: process.stdout });
  let typed: string;
  do {
    typed = await terminal.question(
      `A password for the demo's members, ${MIN_PASSWORD_LENGTH} characters or more (Enter makes one): `,
    );
  } while (typed && typed.length < MIN_PASSWORD_LENGTH);
  terminal.close();
  return typed || made;
};

const main = async () => {
  // As the server does: what is written here is for its owner only.
  process.umask(0o077);
  const password = await askForPassword();
  const now = new Date();
  let time = now;
  const settings = readSettings(process.env);
  // A machine on UTC is a server, where nobody is at home: the members then live by India's clock.
  const offsetMinutes = now.getTimezoneOffset() || INDIA_OFFSET_MINUTES;
  const services = openServices(
    settings,
    createClock(() => time.getTime()),
  );
  const { database } = services.db.sql;
  // Thousands of small writes; should the power fail, the command is simply run again.
  database.pragma('synchronous = NORMAL');
  console.log('Living through twelve weeks, which takes some seconds …\n');
  await fillDemo(services, {
    setTime: (moment) => {
      time = moment;
    },
    now,
    offsetMinutes,
    password,
    onMember: ({ name, email, shows }) => console.log(`${email.padEnd(22)}${name}: ${shows}`),
  });
  database.close();
  const today = memberCalendar({ tzOffsetMinutes: offsetMinutes }).dateAt(now.toISOString());
  const diary = writeCycleBackup(settings.dataFolder, today, password);
  console.log(`\nA cycle diary to restore in the app, under Recovery: ${diary}`);
  console.log(`The password of all of them: ${password}`);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
