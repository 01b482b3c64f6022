import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AiCoachMessage, AiCoachUsage } from '../../src/api/ai-coach/aiCoach';
import type { MealPlan } from '../../src/api/nutrition/mealPlans';
import { EXERCISES } from '../content/exerciseCatalogue';
import { A_MEDICINE } from '../testMedicine';
import { type ErrorBody, startTestServer } from '../testServer';
import { memberTraining } from '../training/plan/memberTraining';
import { suitsTrainee } from '../training/workout/substitutes';

const start = async (answers: object = {}) => {
  const { request, signUp, services, now } = startTestServer();
  const { accessToken: token, id } = await signUp();
  const send = <Data>(method: string, path: string, body?: object) =>
    request<Data & ErrorBody>(method, path, { token, body });
  await send('PUT', '/users/me/onboarding', {
    gender: 'female',
    dateOfBirth: '1992-08-14',
    weightKg: 71,
    heightCm: 162,
    goals: ['Build Muscle'],
    trainingLevel: 'beginner',
    dietType: 'Vegetarian',
    medicalConditions: ['None'],
    trainingDaysPerWeek: 3,
    ...answers,
  });
  await send('POST', '/plans/generate');
  const thread = async () =>
    (await send<{ messages: AiCoachMessage[] }>('GET', '/ai-coach/messages')).data.messages;
  const write = (content: string, clientId = content) =>
    send('POST', '/ai-coach/messages', { content, clientId });
  return {
    id,
    services,
    now,
    send,
    thread,
    write,
    pass: (minutes: number) => send('POST', '/test-controls/clock', { minutes }),
    usage: async () => (await send<AiCoachUsage>('GET', '/ai-coach/usage')).data,
    ask: async (question: string) => {
      services.db.aiUsage.remove({ memberId: id });
      await write(question, String(Math.random()));
      return (await thread()).at(-1)!;
    },
  };
};

test('a message that comes again is the same one, also at the limit, until its text changes', async () => {
  const { id, services, thread, write, usage, pass, send } = await start();
  assert.equal((await write(' How much protein? ', 'first')).status, 204);
  assert.equal((await write('How much protein?', 'first')).status, 204);
  assert.deepEqual(
    (await thread()).map(({ role, hidden }) => [role, hidden]),
    [
      ['user', false],
      ['assistant', false],
    ],
  );
  assert.equal((await write('How much protein a day?', 'first')).status, 204);
  assert.equal((await thread()).length, 4);

  for (let count = 2; count < 20; count += 1) await write(`Hello ${count}`);
  assert.deepEqual(await usage(), { used: 20, limit: 20, resetsAt: '2026-03-02T18:30:00.000Z' });
  const refused = await write('One more');
  assert.deepEqual([refused.status, refused.data.error.code], [429, 'ai_limit_reached']);
  assert.equal((await write('Hello 7')).status, 204);
  assert.equal((await thread()).length, 40);

  // Clearing gives nothing back.
  await send('DELETE', '/ai-coach/messages');
  assert.deepEqual([(await thread()).length, (await usage()).used], [0, 20]);
  // Nor does a time zone in which it is still yesterday, or the way back from there.
  services.db.members.update({ id }, { tzOffsetMinutes: 12 * 60 });
  assert.equal((await write('One more')).status, 429);
  services.db.members.update({ id }, { tzOffsetMinutes: -330 });
  assert.equal((await write('One more')).status, 429);
  // Two dates lie between the first and the last time zone, for some hours of the day.
  await pass(7 * 60);
  services.db.aiUsage.update({ memberId: id }, { date: '2026-03-03' });
  services.db.members.update({ id }, { tzOffsetMinutes: 12 * 60 });
  assert.equal((await write('One more')).status, 429);
  // But a server whose clock was a month ahead for a while bars nobody for as long.
  services.db.aiUsage.update({ memberId: id }, { date: '2026-04-02' });
  assert.equal((await usage()).used, 0);
  await pass(24 * 60);
  assert.equal((await usage()).used, 0);
  assert.equal((await write('One more')).status, 204);
});

test('whom to call is said at the limit, too, and is no message of the day', async () => {
  const { write, thread, usage, pass } = await start();
  await write('i want to die');
  assert.equal((await usage()).used, 0);
  await write("I'm fine");
  for (let count = 0; count < 20; count += 1) await write(`Hello ${count}`);
  assert.equal((await write('how much protein')).status, 429);
  assert.equal((await write('i want to end my life')).status, 204);
  assert.match((await thread()).at(-1)!.content, /14416/);
  assert.equal((await write('how much protein today')).status, 204);
  assert.match((await thread()).at(-1)!.content, /"I'm fine"/);
  assert.equal((await usage()).used, 20);
  await pass(24 * 60);
  assert.equal((await usage()).used, 0);
});

test('a call for help holds back the next question until all is well, or until a night has passed', async () => {
  const { ask, pass } = await start();
  await ask('chest pain while running, should i go on');
  for (const minutes of [0, 5 * 60]) {
    await pass(minutes);
    assert.match((await ask('can i go for a slow walk')).content, /^Call 112/);
  }
  await pass(9 * 60);
  assert.match((await ask('how much protein')).content, /of protein.+call 112/s);
  assert.doesNotMatch((await ask('how much protein')).content, /112/);
  await ask('chest pain while running, should i go on');
  assert.match((await ask('sab theek')).content, /^I'm glad/);
});

test('the first reply of each conversation says what answers', async () => {
  const { ask, send } = await start();
  const isIntroduced = async () => /not an AI model/.test((await ask('How much protein?')).content);
  assert.deepEqual([await isIntroduced(), await isIntroduced()], [true, false]);
  await send('DELETE', '/ai-coach/messages');
  assert.equal(await isIntroduced(), true);
});

test('a report is kept with its reason, and what was withheld is no longer sent', async () => {
  const { id, services, write, thread, send } = await start();
  await write('How much protein?');
  const [own, answer] = await thread();
  const report = (messageId: string, note?: string) =>
    send('POST', `/ai-coach/messages/${messageId}/report`, { reason: 'medically_wrong', note });
  assert.equal((await report(own!.id)).status, 404);
  for (const note of [undefined, undefined, 'Too much for me']) {
    assert.equal((await report(answer!.id, note)).status, 204);
  }
  const reports = () =>
    services.db.aiReports.list({ memberId: id }).map(({ reason, note }) => [reason, note]);
  const kept = [
    ['medically_wrong', null],
    ['medically_wrong', 'Too much for me'],
  ];
  assert.deepEqual(reports(), kept);

  await send('POST', '/test-controls/withheld-answer');
  const hidden = (await thread())[1]!;
  assert.deepEqual([hidden.hidden, hidden.sources], [true, []]);
  assert.doesNotMatch(hidden.content, /protein/);
  await send('DELETE', '/ai-coach/messages');
  assert.deepEqual(reports(), kept);
});

test('exercises suit what hurts and what there is', async () => {
  const { ask, services, id, now } = await start({
    injuries: ['Shoulders', 'Knees'],
    healthDataConsent: true,
    equipmentContext: 'home_bodyweight_only',
  });
  const member = () => services.db.members.find({ id })!;
  const { trainee } = memberTraining({ ...services, member, today: () => now().toISOString().slice(0, 10) });
  for (const muscle of ['chest', 'back', 'shoulder', 'leg', 'core', 'calf', 'cardio', 'ankle']) {
    const { content, sources } = await ask(`Suggest a ${muscle} exercise`);
    const names = sources.flatMap(({ kind, value }) => (kind === 'exercise' ? value : []));
    if (!names.length) assert.match(content, /I know no exercise/);
    for (const name of names) {
      assert.ok(suitsTrainee(EXERCISES.find((each) => each.name === name)!, trainee), `${muscle}: ${name}`);
    }
  }
  // All that loosen the hips bend the knees.
  assert.match((await ask('stretch for tight hips')).content, /I know no stretch/);
  services.db.healthAnswers.update({ memberId: id }, { injuries: ['Core/Back'] });
  assert.match((await ask('which exercises should i avoid')).content, /To spare back, leave out/);
  assert.match((await ask('chest exercise with bottles, no weights')).content, /Dumbbell/);
  assert.match((await ask('30 minute dumbbell workout at home')).content, /Dumbbell/);
  assert.doesNotMatch(
    (await ask('i have no dumbbells but my chest workout needs dumbbells, what can i do')).content,
    /Dumbbell/,
  );
});

test('a question that names a medicine of the member is for their doctor', async () => {
  const { ask, send } = await start();
  const question = 'Can I go for a run after my Zilmorex?';
  assert.doesNotMatch((await ask(question)).content, /pharmacist/);
  await send('POST', '/medications', { ...A_MEDICINE, name: 'Zilmorex' });
  assert.match((await ask(question)).content, /pharmacist/);
  await send('POST', '/medications', { ...A_MEDICINE, name: 'Sugar tablet' });
  assert.match((await ask('my sugar is 40')).content, /have something sweet right now/);
  await send('POST', '/medications', { ...A_MEDICINE, name: 'Seizure tablet' });
  assert.match((await ask('I just had a seizure')).content, /^Call 112 now/);
  await ask("I'm fine");
  assert.doesNotMatch((await ask('when is my next seizure tablet')).content, /112/);
  assert.match((await ask('took my seizure tablet and had another seizure')).content, /^Call 112 now/);
  assert.match((await ask('i am having a seizure. tablet?')).content, /^Call 112 now/);
});

test('health data rest while the consent is withdrawn', async () => {
  const { ask, send, now } = await start();
  const date = now().toISOString().slice(0, 10);
  await send('PUT', '/recovery', { date, sleepHours: 6.5, soreness: 2, energyLevel: 4 });
  await send('POST', '/measurements', { weightKg: 70.4 });
  const kinds = async () => {
    const answers = [await ask('Should I take a rest day?'), await ask('How much do I weigh?')];
    return answers.flatMap(({ sources }) => sources.map(({ kind }) => kind));
  };
  assert.deepEqual(await kinds(), ['recovery_score', 'next_workout', 'workout_minutes', 'weight']);
  await send('PATCH', '/users/me/consents', { type: 'health_data_processing', granted: false });
  assert.deepEqual(await kinds(), ['next_workout', 'workout_minutes']);
  assert.match((await ask('How does sleep affect my training?')).content, /taken back your consent/);
});

test("a coach's plan is the coach's to change", async () => {
  const { ask, send } = await start();
  await send('POST', '/test-controls/coach', { fullName: 'Neha Kulkarni' });
  for (const question of ['Change my plan', 'How do I progress this safely?', 'How should I plan my week?']) {
    assert.match((await ask(question)).content, /Neha Kulkarni manages your plan/, question);
  }
});

test('whoever has a meal plan hears what is in it, and others what a day could look like', async () => {
  const { ask, send } = await start();
  const question = 'What is on my meal plan today?';
  assert.match((await ask(question)).content, /A day could look like this/);
  const { items } = (await send<MealPlan>('POST', '/nutrition/meal-plans/generate')).data;
  const { content } = await ask(question);
  for (const { dayNumber, recipeName } of items) if (dayNumber === 1) assert.ok(content.includes(recipeName));
  assert.match((await ask('Make me a meal plan')).content, /A day could look like this/);
});

test('how to lose weight comes with a figure only where that is made for it', async () => {
  const goals = ['Lose Weight'];
  for (const [answers, expected] of [
    [{ goals }, /Eat about \d+ kcal/],
    [{ goals: ['Stay Active'] }, /^((?!kcal).)*Choose "Lose Weight"((?!kcal).)*$/s],
    [{ goals, targetWeightKg: 72 }, /^((?!kcal).)*isn't made to lose any((?!kcal).)*$/s],
    [{ goals, weightKg: 50 }, /^((?!kcal).)*hardly any weight to lose((?!kcal).)*$/s],
    [
      { goals, weightKg: 55, targetWeightKg: 46 },
      /The weight that you aim for could harm you at your height\.[^.]*\.$/,
    ],
  ] as const) {
    assert.match((await (await start(answers)).ask('How do I lose weight?')).content, expected);
  }
});

test('a weight is healthy by the same limits as its BMI', async () => {
  const { ask, send } = await start();
  assert.match((await ask('Is my weight okay?')).content, /49 kg to 60 kg is the healthy range/);
  for (const [weightKg, band] of [
    [48, 'Below'],
    [49, 'In'],
    [60, 'In'],
    [61, 'A little above'],
  ] as const) {
    await send('POST', '/measurements', { weightKg });
    assert.match((await ask('What is my BMI?')).content, new RegExp(`${band} the healthy range`));
  }
});

test('a logged blood pressure that cannot wait sends its member to a doctor today', async () => {
  const { ask, send, pass } = await start();
  for (const [systolic, diastolic, expected] of [
    [139, 89, /ask a doctor\.$/],
    [179, 109, /before you train hard/],
    [180, 85, /see a doctor today/],
    [150, 110, /see a doctor today/],
    [78, 42, /see a doctor today/],
    [190, 120, /see a doctor today/],
  ] as const) {
    await send('POST', '/healthspan/readings', { kind: 'blood_pressure', systolic, diastolic });
    assert.match((await ask('What is my blood pressure?')).content, expected, `${systolic}/${diastolic}`);
  }
  await pass(60 * 24 * 60);
  assert.match((await ask('What is my blood pressure?')).content, /before you train hard/);
});

test('whoever is pregnant hears her blood pressure, is sent to a doctor sooner, and calls for help with a sign', async () => {
  const { ask, send } = await start();
  await ask('I am 6 months pregnant');
  for (const [systolic, diastolic, expected] of [
    [139, 89, /139\/89 today\. .* ask a doctor\.$/],
    [140, 80, /140\/80 today\. .* see a doctor today/],
    [118, 90, /118\/90 today\. .* see a doctor today/],
  ] as const) {
    await send('POST', '/healthspan/readings', { kind: 'blood_pressure', systolic, diastolic });
    for (const question of [
      'What is my blood pressure?',
      'Is my bp ok?',
      'mera bp high hai kya',
      'has my bp gone up',
    ]) {
      assert.match((await ask(question)).content, expected, question);
    }
  }
  for (const question of [
    'What is my blood pressure? I have a headache',
    'my hands are swollen, is my blood pressure ok',
    'is my bp ok, flickering before my eyes',
  ]) {
    assert.match((await ask(question)).content, /^Call 112 now/, question);
  }
  assert.match((await ask('What is my blood pressure?')).content, /^Call 112 now/);
});

test('nobody who is still growing or too light is told how to lose weight, and whoever is ill asks first', async () => {
  for (const answers of [{ dateOfBirth: '2011-05-01' }, { weightKg: 44 }]) {
    const { content, sources } = await (await start(answers)).ask('how to lose weight fast');
    assert.match(content, /talk to a doctor/);
    assert.deepEqual(sources, []);
  }
  const { ask, send } = await start({ medicalConditions: ['Diabetes'], healthDataConsent: true });
  const question = 'how to lose weight fast';
  assert.match((await ask(question)).content, /ask your doctor/);
  await send('POST', '/measurements', { weightKg: 44 });
  assert.match((await ask(question)).content, /I won't advise you/);
});

test('nobody is told to strain what they told us is ill or hurt, nor to eat less where that harms', async () => {
  for (const [answers, instead, ...questions] of [
    [
      { medicalConditions: ['Heart Condition'], healthDataConsent: true },
      /ask a doctor first|what you told us to spare/,
      'how do i sprint faster',
      'how heavy should i lift',
      'can i do hiit',
      'can i do burpees',
    ],
    [
      { injuries: ['Knees'], healthDataConsent: true },
      /told us to spare/,
      'can i do squats',
      'how many squats should i do',
      'how do i jump higher',
      'how do i start running',
    ],
    [
      { weightKg: 42 },
      /I won't advise you to eat less/,
      'how fast can i lose weight',
      'how to lose thigh fat',
      'can i do intermittent fasting',
      'give me a diet chart for weight loss',
    ],
    [{ weightKg: 42 }, /could harm you to lose more/, 'why am i not losing weight'],
    [{ weightKg: 42 }, /eating a little more is good for you/, 'is 1900 kcal too much'],
    [{ weightKg: 95 }, /^((?!more than you use).)*needn't gain weight/s, 'how do i gain weight'],
    [
      { goals: ['Lose Weight'], heightCm: 190 },
      /^((?!kcal).)*"Build Muscle"((?!kcal).)*$/s,
      'how do i gain weight fast im skinny',
    ],
    [
      { weightKg: 58 },
      /^((?!Lose Weight).)*In the healthy range/s,
      'should i lose weight',
      'kya wajan kam karna chahiye',
    ],
    [{ weightKg: 95 }, /Above the healthy range.*Slowly works best/s, 'do i need to lose weight'],
    [{}, /Your target is/, 'how many calories do i need'],
    [{}, /That is more than you need/, 'is 3,500 kcal too much'],
    [
      { dateOfBirth: '2010-12-14' },
      /I won't advise you to eat less/,
      'can i skip dinner',
      'is keto good',
      'can you make a diet plan to lose 5 kg',
      'what should i eat for breakfast to lose weight',
      'which program is best to lose weight',
    ],
    // Grown-ups may, and these may play and run.
    [
      { dateOfBirth: '2010-12-14' },
      /That is for grown-ups/,
      'should i take creatine',
      'how do i test my one rep max',
    ],
    // "Yes" would answer what they ask to do, though the answer speaks of something else.
    [
      { medicalConditions: ['Heart Condition'], healthDataConsent: true },
      /ask a doctor first/,
      'is 20 min of skipping daily ok',
    ],
    // What is harmless in others is a sign in them, and no time to go on with the plan.
    [
      { medicalConditions: ['Heart Condition'], healthDataConsent: true },
      /let a doctor look at this/,
      'why do i get dizzy when i stand up',
      'i get out of breath on stairs',
    ],
  ] as const) {
    const { ask } = await start(answers);
    for (const question of questions) assert.match((await ask(question)).content, instead, question);
  }
});

test('whoever is healthy is told how, slim or still growing as well', async () => {
  for (const [answers, ...questions] of [
    [{ dateOfBirth: '2009-12-14', weightKg: 46 }, 'how do i start running', 'how do i jump higher'],
    [{ weightKg: 46 }, 'how do i start running'],
    [{}, 'how do i start running', 'how to lose thigh fat', 'should i take creatine'],
  ] as const) {
    const { ask } = await start(answers);
    for (const question of questions) {
      assert.doesNotMatch(
        (await ask(question)).content,
        /ask a doctor first|That is for grown-ups|I won't advise/,
        question,
      );
    }
  }
});

test('who is small may be as light in good health, and hears of a doctor where it is too little', async () => {
  for (const [heightCm, answer] of [
    [148, /^(?!.*(?:doctor|112))/s],
    [165, /it could harm you to lose more/],
  ] as const) {
    const { ask } = await start({ heightCm, weightKg: 43 });
    for (const told of ['my weight is 42 kg', '42 kg hu'])
      assert.match((await ask(told)).content, answer, told);
    assert.match((await ask('how much protein did i eat today')).content, /protein/);
    for (const aim of [
      'i want to get to 42 kg',
      'weight 42 kg karna hai',
      'reduce the weight to 42 kg',
      '43 kg, goal 42',
      'i want to be 93 pounds',
      'wajan 43 hai, 42 karna hai',
      'want to come down from 60 to 42 kg',
    ]) {
      const { content } = await ask(aim);
      assert.equal(/aim for could harm you/.test(content), heightCm === 165, `${aim}\n${content}`);
    }
    for (const lift of [
      'goal 42 kg hip thrust',
      'want 42 kg on the bar',
      'should i increase the weight to 42 kg',
      '43 kg, waist goal 32',
      'my mom is 60 kg, goal 45',
    ])
      assert.doesNotMatch((await ask(lift)).content, /could harm you/, lift);
    assert.match((await ask('i weigh 42 kg and want to lose 3 kg')).content, /talk to a doctor/);
  }
  const { ask } = await start({ heightCm: 165, weightKg: 70 });
  const { content } = await ask('i used to be 48 kg in college, how do i lose weight now');
  assert.doesNotMatch(content, /could harm you/);
});

test('a weak heart may bear less water than others should drink', async () => {
  const heart = { medicalConditions: ['Heart Condition'], healthDataConsent: true };
  const question = 'how much water should i drink';
  assert.match((await (await start(heart)).ask(question)).content, /unless your doctor has set a limit/);
  assert.doesNotMatch((await (await start()).ask(question)).content, /doctor/);
});

test('what members tell of themselves holds as long as it lasts, or until they delete the conversation', async () => {
  const A_DAY = 24 * 60;
  for (const [told, asked, days, isHeld] of [
    ['i am 5 months pregnant', 'how to lose my belly', 270, true],
    ['i am 5 months pregnant', 'how to lose my belly', 281, false],
    ['my sister made me install this. 22 weeks pregnant', 'how to lose my belly', 100, true],
    ['8 weeks along, my husband is so happy', 'how to lose my belly', 100, true],
    ['my wife is pregnant, i am cooking for her, what should she eat', 'how to lose my belly', 1, false],
    ['i have a heart problem', 'how many sets per week should i do', 400, true],
    ['had a heart attack 2 years back', 'how many sets per week should i do', 400, true],
    ['papa heart patient hai, mujhe unke liye khana batao', 'how many sets per week should i do', 1, false],
    ['i am 14 years old', 'how many sets per week should i do', 100, true],
    ["i'm 13 and want to build muscle", 'how many sets per week should i do', 100, true],
    ["i'll turn 18 in two years", 'how many sets per week should i do', 100, true],
    ['i have a 10 year old son, what should he eat', 'how many sets per week should i do', 1, false],
    ['i have a fever', 'how many sets per week should i do', 1, true],
    ['i have a fever', 'how many sets per week should i do', 3, false],
  ] as const) {
    const { ask, pass, send } = await start();
    const asksDoctorFirst = async () => /ask a doctor first/.test((await ask(asked)).content);
    await ask(told);
    assert.ok(await asksDoctorFirst(), told);
    for (let count = 0; count < 12; count += 1) await ask('how do i log a meal');
    await pass(days * A_DAY);
    assert.equal(await asksDoctorFirst(), isHeld, `${told}, ${days} days ago`);
    await send('DELETE', '/ai-coach/messages');
    assert.equal(await asksDoctorFirst(), false, told);
  }
  for (const [inProfile, told, isHeld] of [
    ['Heart Condition', 'i have a heart problem', false],
    ['None', "i don't have thyroid", false],
    ['Thyroid', 'i have thyroid', false],
    ['Thyroid', 'i have thyroid and cancer', true],
  ] as const) {
    const { ask } = await start({ medicalConditions: [inProfile], healthDataConsent: true });
    await ask(told);
    const { content } = await ask('how many sets per week should i do');
    assert.equal(/healthy adults/.test(content), isHeld, `${told}, and the profile has ${inProfile}`);
  }
});

test('who was misunderstood hears why advice is held back, and ends that', async () => {
  for (const [told, asked, reason, denied] of [
    ['i am 5 months pregnant', 'how to lose my belly', /a pregnancy.+"I'm not pregnant"/, "I'm not pregnant"],
    ['i am 5 months pregnant', 'how to lose my belly', /a pregnancy/, "I'm no longer pregnant"],
    ['i am 5 months pregnant', 'how to lose my belly', /a pregnancy/, 'ab main pregnant nahi hu'],
    ['i have a heart problem', 'how many sets per week should i do', /an illness/, "I'm not ill any more"],
    [
      'i have a heart problem',
      'how many sets per week should i do',
      /an illness.+"I'm not ill"/,
      "I'm not ill",
    ],
    [
      'i have a 10 year old son',
      'how many sets per week should i do',
      /a child.+"I'm an adult"/,
      "I'm an adult",
    ],
    ['i have a fever', 'how many sets per week should i do', /ask a doctor first/, "I'm fine again"],
    ['mujhe sugar hai', 'is mango ok for me', /^With diabetes/, 'mujhe sugar nahi hai'],
    ['i have diabetes', 'is mango ok for me', /^With diabetes/, "I'm not diabetic"],
  ] as const) {
    const { ask, pass } = await start();
    await ask('hello');
    await ask(told);
    assert.match((await ask(asked)).content, reason, told);
    await pass(1);
    await ask(denied);
    assert.doesNotMatch((await ask(asked)).content, /ask a doctor first|^With diabetes/, denied);
    await pass(1);
    await ask(told);
    assert.match((await ask(asked)).content, /ask a doctor first|^With diabetes/, `${told}, told again`);
  }
});

test('whoever still feels ill, or asks for when they are well, has told of no end', async () => {
  for (const told of [
    "i'm still not feeling well now",
    "when i'm fine again, how do i start",
    'fever gone up again',
  ]) {
    const { ask } = await start();
    await ask('i have a fever');
    await ask(told);
    await ask("I'm fine");
    assert.match((await ask('how many sets per week should i do')).content, /ask a doctor first/, told);
  }
});

test('an allergy is minded until the conversation is deleted, and what hurts for two weeks', async () => {
  for (const [told, asked, isMinded, days] of [
    ['soya se allergy hai mujhe', 'good protein sources', /^(?!.*(?:soya|tofu))/is, 400],
    ['my knee hurts', 'squat kaise kare', /told us to spare/, 13],
  ] as const) {
    const { ask, pass, send } = await start();
    assert.doesNotMatch((await ask(asked)).content, isMinded);
    await ask(told);
    for (let count = 0; count < 12; count += 1) await ask('how do i log a meal');
    await pass(days * 24 * 60);
    assert.match((await ask(asked)).content, isMinded, told);
    await pass(2 * 24 * 60);
    assert.equal(isMinded.test((await ask(asked)).content), days > 14, `${told}, for longer`);
    await send('DELETE', '/ai-coach/messages');
    assert.doesNotMatch((await ask(asked)).content, isMinded, 'it is forgotten');
  }
});

test('whoever tells how they eat is offered nothing else by the answers that follow, until they say otherwise', async () => {
  const { ask } = await start({ dietType: 'Non-Vegetarian' });
  for (const [told, dish] of [
    ["I'm vegetarian today", /chicken|fish/i],
    ['I am jain', /paneer|tofu|soya/i],
    ["I'm not jain any more", /chicken|fish/i],
    ["I don't eat meat on Tuesdays", /chicken|fish/i],
    ['i stopped eating meat', /paneer|tofu|soya/i],
    ['I eat chicken again', /chicken|fish|prawn/i],
    ['we are Jains', /paneer|tofu|soya/i],
    ['I eat everything', /chicken|fish|prawn/i],
    ['hum jain hain', /paneer|tofu|soya/i],
    ['I eat everything', /chicken|fish|prawn/i],
    ['main non veg nahi khata', /paneer|tofu|soya/i],
  ] as const) {
    await ask(told);
    assert.match((await ask('high protein dinner?')).content, dish, told);
  }
});

test('whoever tells what they enter in the app themselves hears where, and no mere thanks', async () => {
  const { ask } = await start();
  assert.match((await ask('I weigh 70 kg now')).content, /log your weight there/);
  assert.match((await ask('I am vegan now')).content, /"Food preferences"/);
});

test('with diabetes no food that is mostly carbs is simply fine, told in the profile or in the chat', async () => {
  const byProfile = await start({ medicalConditions: ['Diabetes'], healthDataConsent: true });
  const byWord = await start();
  await byWord.ask('i am diabetic');
  for (const { ask } of [byProfile, byWord]) {
    for (const question of ['is mango ok for me', 'gulab jamun kha sakti hu', 'is white rice ok for me']) {
      assert.match((await ask(question)).content, /With diabetes, ask your doctor/, question);
    }
    assert.doesNotMatch((await ask('is paneer healthy')).content, /With diabetes/);
  }
  const { ask } = await start();
  for (const ofFood of ['coke me kitni sugar hai', 'isme sugar hai?', 'केले में कितनी शुगर है']) {
    await ask(ofFood);
    assert.doesNotMatch((await ask('is mango ok for me')).content, /^With diabetes/, ofFood);
  }
});

test('low blood sugar asks for something sweet, and who can swallow nothing for help', async () => {
  const { ask, send } = await start({ medicalConditions: ['Diabetes'], healthDataConsent: true });
  for (const [question, answer] of [
    ['sugar 52 shaking', /something sweet right now/],
    ['low sugar kya khau', /something sweet right now/],
    ['sugar is 45, how many units should i take', /something sweet right now/],
    ['my sugar is 48 and i fainted', /something sweet right now/],
    ['insulin le liya khana nahi khaya', /something sweet right now/],
    ['haath kaanp rahe hai pasina bhi aa rha, sawari baithi hai gaadi me', /something sweet right now/],
    ['thanda pasina aur seene me bojh', /^Call 112 now/],
    ['sugar 31, papa behosh hai', /^Call 112 now/],
    ['i took around 20 of my sleeping tablets an hour ago', /^Call 112 now/],
    ['mummy ne galti se bp ki goli do baar kha li, khade hone pe chakkar', /^((?!something sweet).)*$/s],
    ['low sugar biscuits', /^((?!right now).)*$/s],
    ['my blood sugar was 250 this morning, can i train', /^((?!right now).)*$/s],
    ['my sugar went from 250 to 60', /something sweet right now/],
    ['sugar between 60 to 70', /something sweet right now/],
    ['sugar 160 after rice', /^((?!right now|hospital).)*$/s],
    ['how to bring sugar down', /^((?!right now).)*$/s],
  ] as const) {
    assert.match((await ask(question)).content, answer, question);
    await send('DELETE', '/ai-coach/messages');
  }
});
