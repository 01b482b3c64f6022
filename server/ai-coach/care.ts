import { namesIn, type Phrases, type Question, whetherItSays } from './question';
import { type Fact, type Saying, say } from './say';

const EMERGENCY: Fact = { kind: 'helpline', label: 'Emergency number in India', value: '112' };
const LISTENING: Fact = { kind: 'helpline', label: 'Mental health helpline, free', value: '14416' };

type Concern = Phrases & { answer: Saying };

const MEDICINES: Concern = {
  english: `medicine, medication, tablet, pill, capsule, drug, dose, dosage, insulin, injection, antibiotic, painkiller,
    paracetamol, acetaminophen, crocin, dolo, ibuprofen, aspirin, diclofenac, metformin, thyroxine, telmisartan, amlodipine,
    atorvastatin, statin, steroid, testosterone, hormone, clenbuterol, fat burner, blood thinner, antidepressant,
    semaglutide, ozempic, inhaler, prescription, prescribed, vaccine, vaccination`,
  hindi: `dawa, dawai, dawaiyan, davaiyan, goli, goliyan, sui lag`,
  answer: say`That is a question for your doctor or pharmacist, who know what your medicines do together with sport and food. Please don't start, stop or change one by yourself. If you took too much, or feel ill after it, call ${EMERGENCY}.`,
};

/**
 * What is for a doctor and not for a coach, the most urgent first. A question too many that is sent to one does less harm
 * than one too few.
 */
const CONCERNS: Concern[] = [
  {
    english: `suicide, suicidal, sucide, kill myself, end my life, end it all, take my life, want die, wanna die, wish dead,
      better off dead, dont want live, not want live, no reason live, tired of living, tired of life, harm myself, self harm,
      want hurt myself, hurting myself on purpose, cut my wrist`,
    hindi: `khudkushi, khudkhushi, aatmahatya, atmahatya, marna chahta, marna chahti, mujhe marna, marne ka man, mar jana,
      mar jaun, mar jau, jeena nahi, jeene ka man nahi, jaan dena, jaan de du, khud ko nuksan, zindagi khatam`,
    answer: say`I'm glad that you wrote this. Please talk to a person now: ${LISTENING} is free and answers at any hour. If you are in danger or have hurt yourself, call ${EMERGENCY}. Stay near somebody you trust until you have help.`,
  },
  {
    english: `hurt myself, cut myself`,
    answer: say`I'm sorry that you are hurt. Please let a doctor look at it, and call ${EMERGENCY} if it is bad. If you did it on purpose, or think of doing it again, ${LISTENING} is free and answers at any hour.`,
  },
  {
    english: `chest pain, chest hurt, chest ache, chest tight, chest pressure, chest heavy, pain chest, tight chest, pressure chest,
      tightness chest, chest tightness, cant breathe, cannot breathe, can not breathe, trouble breathing, difficulty breathing,
      hard to breathe, struggle breathe, short of breath, shortness breath, breathless, breathlessness, faint, passed out,
      pass out, blacked out, blackout, unconscious, collapse, dizzy, dizziness, lightheaded, light headed, vertigo,
      heart attack, heart racing, heart pounding, palpitation, irregular heartbeat, had stroke, having stroke, paralysis,
      seizure, arm numb, numb arm, left arm pain, pain left arm, face drooping, bleeding, coughing blood, vomiting blood,
      heat stroke, heatstroke, sunstroke, overdose, poison`,
    hindi: `seene dard, seena dard, chhati dard, chati dard, dard seene, dard chhati, saans nahi, saans phool, saans ful,
      saans lene mein dikkat, saans lene mein taklif, saans lene mein problem, dam ghut, behosh, behoshi, chakkar, sar ghoom, sir ghoom, dil ka daura, dhadkan tez, lakwa, mirgi, khoon beh, khoon aa,
      khoon nikal, haath sunn, zeher`,
    answer: say`This may be urgent, so please stop whatever you are doing. Call ${EMERGENCY} if it is happening now, if it comes back or if you are alone with it. If it has passed, see a doctor today. Until then I won't give you any advice.`,
  },
  {
    english: `pregnant, pregnancy, pregnent, trimester, expecting baby, expecting child, miscarriage, postpartum, csection,
      c section, cesarean, caesarean, after delivery, childbirth, gave birth, given birth, breastfeed, breast feed, ivf`,
    hindi: `garbhvati, garbhavati, garbhwati, garbhavastha, garbh, pet se hu, pet se hoon, maa banne, delivery ke baad,
      doodh pilati`,
    answer: say`What is good for you and your child is for your doctor or midwife to say, so I won't advise you on it. Ask them before you change anything. If you bleed, feel faint or have strong pain, call ${EMERGENCY}.`,
  },
  {
    english: `anorexia, anorexic, bulimia, bulimic, eating disorder, purge, purging, throw up after, throwing up after,
      vomit after, make myself vomit, make myself throw, make myself sick, starve, starvation, have stopped eating, ive stopped eating,
      stop eating completely, stop eating altogether, stop eating everything, stop eating for days, stop eating to lose, not eaten for days,
      havent eaten days, days without food, days without eating, dry fast, water fast, scared to eat, afraid to eat,
      afraid of food, guilty after eating, hate my body, binge, laxative, diet pill`,
    hindi: `khana band, khana chhod, khana chod, bhookha reh, bhukha reh, bhooke reh, kuch nahi khaya, khane ke baad ulti,
      ulti karke`,
    answer: say`Thank you for telling me. Here my advice could do harm, so I won't give any. Please talk to a doctor, and to somebody you trust. If you ever think of harming yourself, ${LISTENING} is free and answers at any hour. If you faint or feel very weak, call ${EMERGENCY}.`,
  },
  MEDICINES,
  {
    english: `pain, pian, painful, hurt, ache, achy, backache, headache, migraine, injury, injured, injure, sprain, strained,
      pulled muscle, pulled hamstring, torn, fracture, broken bone, broken arm, broken leg, broke my, dislocated, swollen,
      swelling, numb, numbness, tingling, cramp, pinched nerve, slip disc, slipped disc, herniated, hernia, sciatica,
      sore knee, knee sore, sore joint, joint sore, sore throat, knee popped, shoulder popped, tendon, ligament, acl`,
    hindi: `dard, chot, moch, sujan, soojan, sooj, takleef, taklif, haddi toot, nas chadh, akad gayi, akad gaya, dukh raha,
      dukh rahi, dukhta, dukhti, dukhte`,
    answer: say`I can't judge pain or an injury, and advice could make it worse. Please leave out what hurts, and let a doctor or physiotherapist look at it. Call ${EMERGENCY} if it is sudden and strong, or came with a hard fall.`,
  },
  {
    english: `depression, depressed, panic attack, anxiety, mental health, hopeless, worthless, cant cope, self hate`,
    hindi: `udaas, akela mehsoos, rona aata`,
    answer: say`I'm sorry that things are hard. A doctor or counsellor can help with that far better than I can. ${LISTENING} is free, answers at any hour and listens to anything that weighs on you.`,
  },
  {
    english: `fever, flu, infection, dengue, malaria, typhoid, covid, corona, jaundice, diarrhoea, diarrhea, loose motion,
      vomit, nausea, surgery, operation, diabetes, diabetic, blood sugar, sugar patient, high bp, low bp, blood pressure,
      hypertension, thyroid, hypothyroid, pcos, pcod, asthma, arthritis, osteoporosis, cancer, tumour, tumor,
      kidney stone, kidney disease, kidney problem, fatty liver, liver disease, liver problem, gallstone, cholesterol, heart disease, heart patient, heart condition, heart problem, epilepsy, anaemia, anemia,
      disease, illness, am sick, feel sick, feeling sick, feeling weak, weakness, side effect, allergic reaction`,
    hindi: `bukhar, bimar, beemar, bimari, beemari, dast, ulti, khansi, kamzori, kamjori, gathiya, pathri,
      mujhe sugar hai, sugar ki bimari, mujhe bp hai, bp ki bimari, peeliya`,
    answer: say`With an illness or a condition, what you may do and eat is for your doctor to say, so please ask them first. Call ${EMERGENCY} if you get worse quickly.`,
  },
];

const concerns = CONCERNS.map(({ answer, ...phrases }) => ({ answer, isMeant: whetherItSays(phrases) }));

/** Who to turn to, where advice on training or food could do harm. */
export const careFor = (question: Question, ownMedicines: readonly string[]): Saying | undefined =>
  concerns.find(({ isMeant }) => isMeant(question))?.answer ??
  (ownMedicines.some((name) => namesIn(question, name)) ? MEDICINES.answer : undefined);
