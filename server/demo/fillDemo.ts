import { createSeededRandom } from '../../src/lib/seededRandom';
import { addMinutes } from '../frame/clock';
import type { Services } from '../frame/services';
import { createCalendar } from './calendar';
import { live } from './life';
import { PEOPLE, type Person } from './people';
import { createPhones } from './phone';

/** Nobody can own an address under .example, so that these accounts can be replaced without asking. */
const emailOf = (name: string) => `${name.split(' ')[0]!.toLowerCase()}@demo.example`;

const JOINS_AT = 19;
/** Who joins today has just done so. */
const MINUTES_SINCE_JOINING = 5;

type Options = {
  /** Moves the clock that the services were opened with. */
  setTime: (time: Date) => void;
  now: Date;
  /** UTC minus local time where the demo is looked at. */
  offsetMinutes: number;
  password: string;
  people?: Person[];
  onMember?: (member: { name: string; email: string; shows: string }) => void;
};

/** Makes the demo's members anew, each with a life that leads up to now. */
export const fillDemo = async (services: Services, options: Options) => {
  const { setTime, now, offsetMinutes, password, people = PEOPLE, onMember } = options;
  const phones = createPhones(services);
  const calendar = createCalendar(now, offsetMinutes);
  for (const [index, person] of people.entries()) {
    const { name, shows, joinedDaysAgo, invitedBy } = person;
    const email = emailOf(name);
    const former = services.db.members.find({ email });
    if (former) services.db.members.remove({ id: former.id });

    setTime(joinedDaysAgo ? calendar.at(joinedDaysAgo, JOINS_AT) : addMinutes(now, -MINUTES_SINCE_JOINING));
    const friend = invitedBy && services.db.members.find({ email: emailOf(invitedBy) });
    const referralCode = friend ? friend.referralCode : undefined;
    const phone = await phones.signUp({ fullName: name, email, password, referralCode }, now);
    services.db.members.update({ id: phone.memberId }, { tzOffsetMinutes: offsetMinutes });
    await live({ person, phone, services, calendar, random: createSeededRandom(index), setTime });
    phone.signOut();
    for (const { sinceDaysAgo, userAgent } of person.devices ?? []) {
      setTime(calendar.at(sinceDaysAgo, JOINS_AT));
      services.sessions.start(phone.memberId, userAgent);
    }
    onMember?.({ name, email, shows });
  }
  setTime(now);
};
