// What the AI coach answers to the questions of a file, one on each line, as to a member of the demo:
//   npm run demo
//   node --import tsx scripts/askCoach.ts priya questions.txt
// With "--talk" they are one conversation. Nothing is written into the database.
import { readFileSync } from 'node:fs';
import { answerTo } from '../server/ai-coach/answerTo';
import { memberCalendar } from '../server/frame/memberCalendar';
import { openServices } from '../server/frame/services';
import { readSettings } from '../server/frame/settings';

const [name, file, talk] = process.argv.slice(2);
const services = openServices(readSettings(process.env));
const member = services.db.members.find({ email: `${name}@demo.example` });
if (!member || !file) {
  console.error(
    'node --import tsx scripts/askCoach.ts NAME FILE, with the first name of a member of the demo',
  );
  process.exit(1);
}

const today = () => memberCalendar(member).dateAt(services.clock.now().toISOString());
/** The first answer of a conversation says who answers. */
const before = { role: 'assistant', content: '', sources: [] } as const;
const conversation: Parameters<typeof answerTo>[2][number][] = [before];
const told: Parameters<typeof answerTo>[3][number][] = [];

for (const question of readFileSync(file, 'utf8').split('\n')) {
  if (!question.trim() || question.startsWith('#')) {
    console.log(question);
    continue;
  }
  const answer = answerTo({ ...services, member: () => member, today }, question, conversation, told);
  if (talk === '--talk') {
    conversation.push({ role: 'user', content: question, sources: [] }, { role: 'assistant', ...answer });
    told.push(...answer.told);
  }
  console.log(`> ${question}\n  ${answer.content.replaceAll('\n', '\n  ')}`);
}
