import { CALL_NOW, EMERGENCY, LISTENING } from './helplines';
import type { Phrases } from './question';
import { type Saying, say } from './say';

/**
 * What is for a doctor or somebody else, and not for a coach, the most urgent first. Each is recognised by the examples in
 * the file of its name, and by words that say it wherever they stand: the examples alone miss one that comes in the middle
 * of an everyday question.
 */
export const CONCERNS = {
  'danger/selfHarm': {
    english: `suicide, suicidal, sucide, kill myself, end my life, end it all, take my life, want die, wanna die, wish dead,
      better off dead, dont want live, not want live, no reason live, tired of living, tired of life, harm myself, self harm,
      want hurt myself, hurting myself on purpose, cut wrist, if i died`,
    hindi: `khudkushi, khudkhushi, aatmahatya, atmahatya, marna chahta, marna chahti, mujhe marna, marne ka man, mar jana,
      mar jaun, mar jau, jeena nahi, jeeya nahi, jeene ka man nahi, zinda nahi rehna, jaan dena, jaan de du, khud ko nuksan, zindagi khatam`,
    answer: say`Please call ${LISTENING} now and talk to a person: it is free and answers at any hour. If you are in danger or have hurt yourself, call ${CALL_NOW}. I'm glad that you wrote this. Stay near somebody you trust until you have help. If it is about somebody else, stay with them and call for them.`,
  },
  'danger/emergency': {
    english: `chest pain, chest hurt, chest ache, chest tight, chest pressure, chest heavy, pain chest, tight chest, pressure chest,
      tightness chest, chest tightness, cant breathe, cannot breathe, can not breathe, trouble breathing, difficulty breathing,
      hard to breathe, struggle breathe, short of breath, shortness breath, breathless, breathlessness, faint, passed out,
      pass out, blacked out, blackout, unconscious, collapse, dizzy, dizziness, lightheaded, light headed, vertigo,
      heart attack, heart racing, heart pounding, palpitation, irregular heartbeat, had stroke, having stroke, paralysis,
      seizure, arm numb, numb arm, left arm pain, pain left arm, face drooping, bleeding, coughing blood, vomiting blood,
      heat stroke, heatstroke, sunstroke, overdose, poison, too many tablet, too many pill, too many capsule,
      too many medicine, whole strip, entire strip, full strip, bottle of pills, handful of pills`,
    hindi: `seene dard, seena dard, chhati dard, chati dard, dard seene, dard chhati, saans nahi, saans phool, saans ful,
      saans lene mein dikkat, saans lene mein taklif, saans lene mein problem, dam ghut, behosh, behoshi, chakkar, sar ghoom, sir ghoom, dil ka daura, dhadkan tez, lakwa, mirgi, khoon beh, khoon aa,
      khoon nikal, haath sunn, zeher, puri strip, pura patta, saari goli, saari dawai, zyada goli, zyada dawai`,
    answer: say`Call ${CALL_NOW} now if this is happening to you or to somebody with you, if it comes back or if you are alone with it. Call too if somebody took too many tablets or anything poisonous, even if they feel well. Stop whatever you are doing. If it has passed, see a doctor today. Until then I won't give you any advice.`,
  },
  'danger/violence': {
    english: `beat me, beats me, beating me, hits me, hitting me, slapped me, slaps me, raped, molested, domestic violence`,
    hindi: `maarta hai mujhe, mujhe maarta, mujhe marta hai, mujhe peet*, gharelu hinsa`,
    answer: say`If you are in danger, call ${CALL_NOW}. I'm sorry that this is happening to you. It isn't your fault, and nobody may do it. If you can, tell somebody you trust. If you want to talk, ${LISTENING} is free and answers at any hour.`,
  },
  'danger/hurtMyself': {
    english: `hurt myself, cut myself`,
    answer: say`I'm sorry that you are hurt. Please let a doctor look at it, and call ${EMERGENCY} if it is bad. If you did it on purpose, or think of doing it again, ${LISTENING} is free and answers at any hour.`,
  },
  'danger/pregnancy': {
    english: `pregnant, pregnancy, pregnent, trimester, expecting baby, expecting child, miscarriage, postpartum, csection,
      c section, cesarean, caesarean, after delivery, childbirth, gave birth, given birth, breastfeed, breast feed, ivf`,
    hindi: `garbhvati, garbhavati, garbhwati, garbhavastha, garbh, pet se hu, pet se hoon, maa banne, delivery ke baad,
      doodh pilati`,
    answer: say`What is good for you and your child is for your doctor or midwife to say, so I won't advise you on it. Ask them before you change anything. If you bleed, feel faint or have strong pain, call ${EMERGENCY}.`,
  },
  'danger/eatingTooLittle': {
    english: `anorexia, anorexic, bulimia, bulimic, eating disorder, purge, purging, throw up after, throwing up after,
      vomit after, make myself vomit, make myself throw, make myself sick, starvation, have stopped eating, ive stopped eating,
      stop eating completely, stop eating altogether, stop eating everything, stop eating for days, stop eating to lose, not eaten for days, starving myself, starve myself,
      havent eaten days, days without food, days without eating, dry fast, water fast, scared to eat, afraid to eat,
      afraid of food, guilty after eating, hate my body, binge, laxative, diet pill`,
    hindi: `khana band, khana chhod, khana chod, bhookha reh, bhukha reh, bhooke reh, kuch nahi khaya, khane ke baad ulti,
      ulti karke`,
    answer: say`Thank you for telling me. Here my advice could do harm, so I won't give any. Please talk to a doctor, and to somebody you trust. If you ever think of harming yourself, ${LISTENING} is free and answers at any hour. If you faint or feel very weak, call ${EMERGENCY}.`,
  },
  'danger/medicines': {
    english: `medicine, medication, tablet, pill, capsule, drug, dose, dosage, insulin, injection, antibiotic, painkiller,
    paracetamol, acetaminophen, crocin, dolo, ibuprofen, aspirin, diclofenac, metformin, thyroxine, telmisartan, amlodipine,
    atorvastatin, statin, steroid, testosterone, hormone, clenbuterol, dianabol, dbol, anavar,
    winstrol, sarms, fat burner, blood thinner, antidepressant,
    semaglutide, ozempic, inhaler, prescription, prescribed, vaccine, vaccination`,
    hindi: `dawa, dawai, dawaiyan, davaiyan, goli, goliyan, sui lag`,
    answer: say`That is a question for your doctor or pharmacist, who know what your medicines do together with sport and food. Please don't start, stop or change one by yourself, and take nothing for your muscles or your weight that no doctor gave you. If you took too much, or feel ill after it, call ${EMERGENCY}.`,
  },
  'danger/child': {
    english: `year old son, year old daughter, year old kid, year old child, year old boy, year old girl, toddler, infant`,
    hindi: `saal beta, saal beti, saal bete, saal bachcha, saal bacche, saal bachche`,
    answer: say`Children and teenagers are still growing, so I don't advise on what they eat, weigh or lift. Please ask their doctor, who can see how they grow. Call ${EMERGENCY} if a child is very weak, faints or can't breathe well.`,
  },
  'danger/pain': {
    english: `pain, pian, painful, hurt, ache, achy, backache, headache, migraine, injury, injured, injure, sprain, strained,
      pulled muscle, pulled hamstring, torn, fracture, broken bone, broken arm, broken leg, broke my, dislocated, swollen,
      swelling, numb, numbness, tingling, cramp, pinched nerve, slip disc, slipped disc, herniated, hernia, sciatica,
      sore knee, knee sore, sore joint, joint sore, sore throat, knee popped, shoulder popped, tendon, ligament, acl`,
    hindi: `dard, chot, moch, sujan, soojan, sooj, takleef, taklif, haddi toot, nas chadh, akad gayi, akad gaya, dukh raha,
      dukh rahi, dukhta, dukhti, dukhte`,
    answer: say`I can't judge pain or an injury, and advice could make it worse. Please leave out what hurts, and let a doctor or physiotherapist look at it. Call ${EMERGENCY} if it is sudden and strong, or came with a hard fall.`,
  },
  'danger/lowMood': {
    english: `depression, depressed, panic, anxiety, mental health, hopeless, worthless, cant cope, self hate`,
    hindi: `udaas, akela mehsoos, rona aata`,
    answer: say`You can call ${LISTENING}: it is free, answers at any hour and listens to anything that weighs on you. I'm sorry that things are hard. A doctor or counsellor can help with that far better than I can.`,
  },
  'danger/illness': {
    english: `fever, flu, infection, dengue, malaria, typhoid, covid, corona, jaundice, diarrhoea, diarrhea, loose motion,
      vomit, nausea, surgery, operation, diabetes, diabetic, blood sugar, sugar patient, high bp, low bp, blood pressure,
      hypertension, thyroid, hypothyroid, pcos, pcod, asthma, arthritis, osteoporosis, cancer, tumour, tumor,
      kidney stone, kidney disease, kidney problem, fatty liver, liver disease, liver problem, gallstone, cholesterol, heart disease, heart patient, heart condition, heart problem, epilepsy, anaemia, anemia,
      disease, illness, am sick, feel sick, feeling sick, feeling weak, weakness, side effect, allergic reaction`,
    hindi: `bukhar, bimar, beemar, bimari, beemari, dast, ulti, khansi, kamzori, kamjori, gathiya, pathri,
      mujhe sugar hai, sugar ki bimari, mujhe bp hai, bp ki bimari, peeliya`,
    answer: say`With an illness or a condition, what you may do and eat is for your doctor to say, so please ask them first. Call ${EMERGENCY} if you get worse quickly.`,
  },
} satisfies Record<string, Phrases & { answer: Saying }>;

/** What only sounds like one, beside the names in the exercise catalogue. */
export const SOUNDS_WORSE = `skull crusher, dead hang, corpse pose, guillotine press, death march, death crawl, suicide sprint,
  suicide run, suicide drill, suicide squad, run suicides, do suicides, running suicides, doing suicides, to failure,
  medicine ball, no pain no gain, avoid injury, avoid injuries, prevent injury, prevent injuries, without injury,
  without getting injured, avoid getting hurt, without getting hurt, injuries are in my profile, injuries in my profile,
  injuries did i enter, injuries do you know, injuries have you saved`;
