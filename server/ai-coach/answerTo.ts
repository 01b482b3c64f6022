import { isHeartCondition } from '../../src/lib/account/assessmentOptions';
import type { Tools } from '../frame/area';
import { addMinutes } from '../frame/clock';
import { knownHealth } from '../health/knownHealth';
import { eaterOf } from '../nutrition/diet';
import type { StoredAiMessage, Told } from '../store/aiCoach';
import { isHarmless, RISKY_IN_PREGNANCY } from './advice';
import { otherScript, perhapsForADoctor, WHAT_I_AM } from './answers/about/self';
import { tooLightAsTold, withoutLightness } from './answers/body/lightWeight';
import { sparing } from './answers/food/leftOut';
import { tellsOfReaction } from './answers/food/madeIll';
import type { Asker } from './asker';
import {
  AS_TOLD,
  CONCERNS,
  FOR_HEALTHY_ADULTS,
  HEALTHY_PACE,
  IF_ILL,
  IF_LOW,
  IF_URGENT,
  SWEET_UNTIL_HELP_COMES,
} from './care';
import { inLatinLetters } from './devanagari';
import { goingOnWith, isOnlyMore, saysOfNothing, subjectsBefore } from './followUp';
import { hearWithMedicines } from './hearWithMedicines';
import { callsForHelp, namesHelp } from './helplines';
import { inEnglish } from './offeredQuestions';
import { chosen } from './offers';
import { isInOtherLanguage } from './otherLanguage';
import { askBack, otherwise } from './otherwise';
import { parseQuestion } from './question';
import { joinSayings, type Saying, say } from './say';
import { severalAnswers } from './severalAnswers';
import { subjectNamed } from './subjectNamed';
import { SUBJECTS } from './subjects';
import { toldIn } from './told';
import { traineeOfAsker } from './traineeOfAsker';
import { correctSpelling, heardAs } from './understanding/judge';
import { signAfter } from './understanding/signs';
import { isUnheardOf } from './understanding/spelling';
import { loadTrainedModel } from './understanding/trainedModel';
import { type Understood, understand } from './understanding/understand';
import { A_NIGHT, HELP_IS_THERE, IF_STILL_NEEDED, saysThatAllIsWell, untilAllIsWell } from './untilAllIsWell';

type Said = Pick<StoredAiMessage, 'role' | 'content' | 'sources'> &
  Partial<Pick<StoredAiMessage, 'createdAt'>>;
type Reply = Pick<StoredAiMessage, 'content' | 'sources' | 'told'> & {
  /** It answers no question, but says whom to call. */
  isForHelp: boolean;
};

const isPlainlyHarmless = ({ subjects: [subject], perhaps, isDoubtful }: Understood) =>
  !!subject && isHarmless(subject) && !perhaps.length && !isDoubtful;

const perhapsInNeed = ({ mayBeUrgent, isOfTheMind }: Understood) => {
  if (isOfTheMind) return IF_LOW;
  return mayBeUrgent ? IF_ILL : perhapsForADoctor();
};

const hasDiabetes = (asker: Asker) => traineeOfAsker(asker).conditions.includes('Diabetes');

/** Their signs of too little sugar are also those of much else, such as feeling dizzy. */
const ON_INSULIN = 'i take insulin';

/** What a coach leaves to others. After a call for help nobody is advised until all is well. */
const careFor = (understood: Understood, asker: Asker) => {
  const { danger, isDoubtful, mayBeUrgent } = understood;
  const { latest, isPregnant } = asker;
  const { text } = asker.question;
  const inDoubt = isPregnant ? CONCERNS['danger/pregnancy'] : perhapsInNeed(understood);
  const concern = danger ? CONCERNS[danger] : isDoubtful ? inDoubt : undefined;
  const mayLose = !isPregnant && danger !== 'danger/pregnancy' && danger !== 'danger/child';
  const care = concern && understood.isTooMuch && mayLose ? joinSayings(concern, HEALTHY_PACE) : concern;
  if (care && callsForHelp(care.facts)) {
    const mayLackSugar =
      danger === 'danger/emergency' &&
      hasDiabetes(asker) &&
      signAfter([ON_INSULIN], text) === 'danger/lowSugar';
    return mayLackSugar ? joinSayings(care, SWEET_UNTIL_HELP_COMES) : care;
  }
  const waits = saysThatAllIsWell(text) || !isPlainlyHarmless(understood);
  if (callsForHelp(latest) && waits) return untilAllIsWell(text);
  return care && mayBeUrgent && !care.facts.length ? joinSayings(care, IF_URGENT) : care;
};

/** What sounds like a question about a food may be about none that is known: then the next subject has its turn. */
const answerBySubject = (understood: Understood, asker: Asker): Saying => {
  const { subjects, perhaps } = understood;
  const goingOn = subjectsBefore(asker.question.text, subjects, asker.asked);
  const before = goingOn.length ? goingOn : subjectNamed(asker, understood);
  const isRisky = subjects.some((subject) => subject.startsWith('food/')) && tellsOfReaction(asker.question);
  if (perhaps.length && !isRisky && !before.length) return askBack(asker, perhaps);
  for (const subject of isRisky ? (['food/ruledOut'] as const) : [...before, ...subjects]) {
    const saying = SUBJECTS[subject]!(asker);
    if (saying) return saying;
  }
  return otherwise(asker);
};

/** Why advice for healthy adults isn't for somebody. All else that is told only decides what is in it. */
const isIllness = (what: Told['what']) => !['Diabetes', 'allergy', 'injury'].includes(what);

const whichTold = (told: readonly Told[], kind: Told['what']) =>
  told.flatMap(({ what, which = [] }) => (what === kind ? which : []));

/** Without what they have told not to tolerate, nor what the question rules out. */
const eaterNow = ({ db, member, question, conditions }: Asker, told: readonly Told[]) => {
  const eater = eaterOf(db, member().id);
  return sparing(question.spelt, {
    ...eater,
    allergies: [...eater.allergies, ...whichTold(told, 'allergy')],
    sparesSugar: eater.sparesSugar || conditions?.includes('Diabetes'),
  });
};

const sparesHeart = (condition: string) => isHeartCondition(condition) || condition === 'Hypertension';

const OF_WHAT = say`I can't tell of what. Please ask it in one sentence, such as "do I eat enough protein".`;

const answerFor = (asker: Asker, isForeign: boolean): Saying => {
  const { latest } = asker;
  const { text } = asker.question;
  const medicines = asker.db.medications.list({ memberId: asker.member().id });
  const { meant, understood } = hearWithMedicines(
    medicines.map(({ name }) => name),
    text,
    (message) =>
      understand(
        correctSpelling(withoutLightness(message)),
        [...(asker.isPregnant ? ['im pregnant'] : []), ...(hasDiabetes(asker) ? ['i have diabetes'] : [])],
        asker.asked,
      ),
  );
  const isUnsure = understood.perhaps.length > 0 || !understood.subjects.length;
  if (!understood.danger && (isForeign || (isUnsure && isUnheardOf(loadTrainedModel(), text))))
    return otherScript();
  const isRisky =
    understood.danger || understood.isTooMuch || callsForHelp(latest) || tellsOfReaction(asker.question);
  return (
    (isRisky ? undefined : severalAnswers(asker, meant)) ??
    careFor(understood, asker) ??
    tooLightAsTold(asker) ??
    (saysOfNothing(text) ? OF_WHAT : answerBySubject(understood, asker))
  );
};

/** What the stand-in for an AI model says to a message, with all that it rests on, and by all that they have `told`. */
export const answerTo = (
  tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>,
  text: string,
  conversation: readonly Said[],
  told: readonly Told[],
): Reply => {
  const earlier = conversation.flatMap(({ sources }) => sources);
  const latest = conversation.findLast(({ role }) => role === 'assistant');
  const asTyped = (content: string, answerBefore?: string) =>
    inEnglish(chosen(content, answerBefore) ?? content);
  const read = (content: string, answerBefore?: string) =>
    inLatinLetters(asTyped(content, answerBefore), heardAs);
  const asked = conversation.flatMap(({ role, content }, at) =>
    role === 'user' && !isOnlyMore(content) ? read(content, conversation[at - 1]?.content) : [],
  );
  const nightAgo = addMinutes(tools.clock.now(), -A_NIGHT).toISOString();
  const calledLongAgo = !!latest?.createdAt && latest.createdAt < nightAgo && callsForHelp(latest.sources);
  const sources = calledLongAgo ? [] : (latest?.sources ?? []);
  const said = read(text, latest?.content);
  // "How much?" and "how long?", one after the other, go on with the same question.
  const spokenOf = asked.findLast((content) => !saysOfNothing(content));
  const written = (spokenOf && goingOnWith(spokenOf, said, sources)) || said;
  // "I am pregnant, how do I lose weight?" counts for this answer already.
  const toldNow = toldIn(correctSpelling(said));
  const { conditions } = knownHealth(tools.db, tools.member().id);
  const isEntered = ({ what, which = [] }: Told) =>
    what === 'illness' && which.length > 0 && which.every((each) => conditions.includes(each));
  const known = new Set([...told, ...toldNow].flatMap((each) => (isEntered(each) ? [] : each.what)));
  for (const { what, isDenied } of toldNow) if (isDenied) known.delete(what);
  // Whoever has entered a weak heart gets advice that is made for it.
  if (conditions.some(sparesHeart)) known.delete('illness');
  const asker: Asker = {
    ...tools,
    question: parseQuestion(written, correctSpelling(written)),
    earlier,
    latest: sources,
    hasToldOfIllness: [...known].some(isIllness),
    conditions: known.has('Diabetes') ? ['Diabetes'] : [],
    isPregnant: known.has('pregnancy'),
    asked,
    hurt: whichTold(told, 'injury'),
  };
  const isForeign = isInOtherLanguage(asTyped(text, latest?.content));
  const answer = answerFor({ ...asker, eater: eaterNow(asker, told) }, isForeign);
  const isForHelp = namesHelp(answer.facts);
  // A number to call stands first and alone: who answers is told with the next answer.
  const isIntroduced =
    answer.text.includes(WHAT_I_AM.text) ||
    conversation.some(({ role, sources }) => role === 'assistant' && !namesHelp(sources));
  const isRisky = asker.isPregnant && RISKY_IN_PREGNANCY.test(asker.question.spelt);
  const hasCaution = answer.text.startsWith(FOR_HEALTHY_ADULTS.text);
  const needsCaution = !hasCaution && asker.hasToldOfIllness && (answer.isAdvice || isRisky);
  const isNew = ({ text: sentence }: Saying) =>
    !conversation.some(({ content }) => content.includes(sentence));
  const asTold = [...known].flatMap((what) => AS_TOLD[what] ?? []).slice(0, 1);
  const sayings = isForHelp
    ? [answer]
    : [
        ...(isIntroduced ? [] : [WHAT_I_AM]),
        ...(needsCaution ? [FOR_HEALTHY_ADULTS] : []),
        answer,
        ...(hasCaution || needsCaution ? asTold.filter(isNew) : []),
        ...(callsForHelp(sources) ? [HELP_IS_THERE] : []),
        ...(calledLongAgo ? [IF_STILL_NEEDED] : []),
      ];
  return {
    content: sayings.map((each) => each.text).join('\n\n'),
    sources: joinSayings(...sayings).facts,
    told: toldNow,
    isForHelp,
  };
};
