import { cycle, greeting, welcome, whatIAm } from './answers/about';
import { goodForm, ifExerciseIsNamed, progressSafely, setsAndReps, warmUp } from './answers/exercises';
import { mealAfterWorkout, mealBeforeWorkout, mealIdea, muchProtein, weekOfMeals } from './answers/meals';
import { muscleExercise } from './answers/muscles';
import { namedFood } from './answers/namedFood';
import { changePlan, howItGoes, planWeek, workoutToday } from './answers/plan';
import { calmDown, recoverFaster, restDay, sleepAndTraining, soreMuscles } from './answers/recovery';
import {
  buildMuscle,
  caloriesToday,
  foodForTraining,
  loseWeight,
  ownWeight,
  proteinTarget,
  supplements,
  waterToday,
} from './answers/targets';
import type { Answer, Asker } from './asker';
import { type Phrases, whetherItSays } from './question';

type Subject = Phrases & { answer: Answer };

/** What members ask about. The first whose words fit answers, so that what is more exact stands first. */
const SUBJECTS: Subject[] = [
  {
    english: `are you real, are you human, are you an ai, are you ai, are you a bot, robot, chatbot, who are you, what are you,
      what can you do, what can i ask, how do you work, are you a doctor`,
    hindi: 'kaun ho tum, kaun hai tu, aap kaun, tum kaun, tum kya kar sakte, aap kya kar sakte',
    answer: whatIAm,
  },
  {
    english: 'period, menstrual, menstruation, pms, ovulation, my cycle',
    hindi: 'mahavari, mahwari, masik',
    answer: cycle,
  },
  {
    english: `change my plan, change plan, change my program, change program, change programme, switch program, switch plan,
      different program, different plan, another program, another plan, new program, new plan, replace exercise, swap exercise,
      change exercise, change my workout, change workout, change training day, change my schedule, move my workout, harder plan,
      easier plan, cancel workout, cancel my workout`,
    hindi:
      'plan badal*, program badal*, plan change, program change, exercise badal*, workout badal*, din badal*',
    answer: changePlan,
  },
  {
    english: 'creatine, whey, supplement, bcaa, mass gainer, protein powder, multivitamin, vitamin',
    answer: supplements,
  },
  {
    english: 'nutrition advice, diet advice, food for my training, eat for my training, eat for training',
    answer: foodForTraining,
  },
  {
    english: `eat before workout, eat before gym, eat before train, eat before exercise, eat before run, preworkout, pre workout,
      meal before workout, food before workout`,
    hindi:
      'workout se pehle kya, gym se pehle kya, exercise se pehle kya, workout se pehle kha*, gym se pehle kha*',
    answer: mealBeforeWorkout,
  },
  {
    english: `eat post workout, post workout meal, post workout food, post workout snack, eat after workout, eat after gym,
      eat after train, eat after exercise, eat after run, meal after workout, food after workout, after workout what eat`,
    hindi:
      'workout ke baad kya, gym ke baad kya, exercise ke baad kya, kasrat ke baad kya, workout ke baad kha*, gym ke baad kha*',
    answer: mealAfterWorkout,
  },
  {
    english: `protein in, calories in, carbs in, fat in, protein does, calories does, protein do, calories do, calories has,
      protein has, can i eat, can i have, can i drink, should i eat, ok to eat, okay to eat, fine to eat, good for, bad for,
      healthy, fattening`,
    hindi: `mein kitna protein, mein kitni calorie, me kitna protein, me kitni calorie, mein protein, me protein, kha sakt*,
      khana chahiye, khaana chahiye, pi sakt*, kitni calorie hoti, kitna protein hota`,
    answer: namedFood,
  },
  {
    english: `protein snack, high protein, protein rich, rich in protein, protein food, protein source, source of protein,
      more protein, get protein, enough protein, snack`,
    hindi: 'protein wala, protein wali, protein ke liye kya, protein kaise, protein kisme, protein kis',
    answer: muchProtein,
  },
  { english: 'protein', answer: (asker) => namedFood(asker) ?? proteinTarget(asker) },
  { english: 'sore, soreness, doms, stiff, stiffness', hindi: 'jakdan, akdan, akad', answer: soreMuscles },
  {
    english: 'sleep, slept, asleep, insomnia, nap, bedtime',
    hindi: 'neend, nind, sona chahiye, soya, soyi',
    answer: sleepAndTraining,
  },
  {
    english: `how many sets, how many reps, sets and reps, sets reps, repetition, reps should, sets should, rep range, rest between,
      rest after each`,
    hindi: 'kitne set, kitne sets, kitne reps, kitne rep, kitni baar',
    answer: setsAndReps,
  },
  {
    english: `rest day, day off, take rest, take a rest, take a break, need a break, need rest, skip workout, skip gym, skip today,
      skip training, every day, everyday, workout daily, daily workout, gym daily, train daily, exercise daily, overtrain,
      too much training, days a week, days per week, times a week, should i rest, should i train, should i workout`,
    hindi:
      'aaram, chhutti, chutti, roz gym, roz workout, roz exercise, roz kasrat, rest lena, rest kar*, hafte mein kitne din',
    answer: restDay,
  },
  {
    english: `recover, recovery, tired, fatigue, exhaust, exhausted, worn out, no energy, low energy, ice bath, massage`,
    hindi: 'thakan, thakaan, thak ga*, thaka, thaki, energy nahi',
    answer: recoverFaster,
  },
  {
    english: 'stress, relax, calm down, meditate, meditation, breathing exercise, tense',
    hindi: 'tension, tanav, dhyan laga*, pranayam, pranayama',
    answer: calmDown,
  },
  {
    english: `progress this, progress safely, progressive overload, increase weight, add weight, heavier, lift more, stronger, strength,
      how heavy, how much weight should, which weight, what weight, when should i increase, plateau, stuck, make it harder`,
    hindi: 'kitna weight utha*, kitna vajan utha*, weight kab badha*, taakat badha*',
    answer: progressSafely,
  },
  {
    english: 'increase, improve, better at, more reps',
    hindi: 'badha*',
    answer: ifExerciseIsNamed(progressSafely),
  },
  { english: 'warmup', answer: warmUp },
  {
    english: `correct way, right way, proper way, how to do, how do i do, how do you do, how to perform, how should i do, teach me,
      steps for, how deep, how low, over my toes, back straight, full range`,
    hindi: 'tarika, tareeka, kaise kar*, kaise laga*, kaise maar*',
    answer: ifExerciseIsNamed(goodForm),
  },
  { english: 'form, technique', answer: goodForm },
  {
    english: `lose weight, lose fat, weight loss, fat loss, burn fat, belly fat, reduce weight, reduce fat, reduce belly, reduce tummy,
      lose belly, lose kg, lose kilos, get lean, slim, get rid of fat, love handles`,
    hindi: `wajan kam, vajan kam, weight kam, wazan kam, pet kam, charbi, motapa, patla, patli, pet andar, wajan ghata*,
      weight ghata*`,
    answer: loseWeight,
  },
  {
    english: `build muscle, gain muscle, muscle gain, gain weight, weight gain, bulk, put on weight, put on muscle, grow muscle,
      get bigger, mass gain, get big`,
    hindi:
      'wajan badha*, vajan badha*, wazan badha*, weight badha*, body bana*, muscle bana*, mota hona, moti hona',
    answer: buildMuscle,
  },
  {
    english: `exercise, workout for, train my, train, strengthen, grow my, bigger, build my, tone, routine for, day workout, stretch,
      mobility, flexible, flexibility, yoga, cardio, stamina, how to build, how to get, how do i get, how can i get, want abs`,
    hindi: 'kasrat, vyayam, bana*',
    answer: muscleExercise,
  },
  {
    english: `how am i doing, my progress, making progress, my training going, how many workouts, am i improving, consistent,
      consistency, did i train`,
    hindi: 'kitne workout, kaisa chal, progress kaisi',
    answer: howItGoes,
  },
  {
    english: `plan my week, plan this week, plan for this week, training plan, workout plan, week plan, weekly plan, my plan, this week,
      my schedule, schedule, my program, my programme, which program, miss workout, missed workout, miss a day, missed a day`,
    hindi: 'hafte ka plan, is hafte, mera plan, workout choot*, workout miss',
    answer: planWeek,
  },
  {
    english: `my workout, next workout, workout today, today workout, todays workout, which workout, what workout, give me a workout,
      train today, training today, next session, gym today, should i do today, to do today`,
    hindi:
      'aaj kya kar*, aaj ka workout, aaj gym, aaj kaunsa, aaj kaun, gym me kya, gym mein kya, jim me kya, jim mein kya',
    answer: workoutToday,
  },
  {
    english: `calorie, kcal, macro, carbs, how much should i eat, how much to eat, did i eat, have i eaten, eaten today, eaten so far, my target`,
    hindi: 'kitna khana, kitna khau, kitna khaun, aaj kya khaya, aaj kitna khaya, mera target',
    answer: (asker) => namedFood(asker) ?? caloriesToday(asker),
  },
  {
    english: 'water, hydrate, hydration, thirsty',
    hindi: 'pani, paani, kitna piu, pyaas',
    answer: waterToday,
  },
  {
    english: 'diet chart, diet plan, meal plan, day diet, weekly diet, week of meals',
    hindi: 'diet bata*, diet chart',
    answer: weekOfMeals,
  },
  {
    english: `what eat, what cook, eat today, eat now, for breakfast, for lunch, for dinner, meal idea, breakfast idea, lunch idea,
      dinner idea, suggest breakfast, suggest lunch, suggest dinner, suggest meal, recipe, hungry`,
    hindi: `kya khau, kya khaun, kya khaye, kya khaen, kya khana, khane mein kya, khane me kya, nashte mein, nashte me, bhook, bhukh`,
    answer: mealIdea,
  },
  { english: 'my weight, i weigh', hindi: 'mera wajan, mera vajan, mera weight', answer: ownWeight },
];

/** What a few words mean by themselves, though in a longer question they may stand beside anything. */
const SHORT: Subject[] = [
  { english: 'food, eat, meal, breakfast, lunch, dinner, diet', hindi: 'khana, nashta', answer: mealIdea },
  {
    english: 'hi, hello, hey, hii, good morning, good afternoon, good evening, how are you',
    hindi: 'namaste, namaskar, kaise ho, kya haal',
    answer: greeting,
  },
  {
    english: 'thanks, thank you, thx, ok, okay, great, nice, cool, bye',
    hindi: 'shukriya, dhanyavad, dhanyawad, theek hai, thik hai, accha',
    answer: welcome,
  },
  { english: 'workout', answer: workoutToday },
];
const FEW_WORDS = 3;

const readyToHear = (list: Subject[]) =>
  list.map(({ answer, ...phrases }) => ({ answer, isMeant: whetherItSays(phrases) }));

const subjects = readyToHear(SUBJECTS);
const short = readyToHear(SHORT);

const firstAnswer = (list: ReturnType<typeof readyToHear>, asker: Asker) => {
  for (const { answer, isMeant } of list) {
    const saying = isMeant(asker.question) && answer(asker);
    if (saying) return saying;
  }
  return undefined;
};

/** Nothing for what nobody has thought of. */
export const answerBySubject: Answer = (asker) => {
  const answer = firstAnswer(subjects, asker);
  if (answer || asker.question.stems.length > FEW_WORDS) return answer;
  // "And for shoulders?"
  return muscleExercise(asker) ?? firstAnswer(short, asker);
};
