import { defineExercises } from './exercise';

export const biceps = defineExercises('Biceps', {
  'barbell-curl': {
    name: 'Barbell Curl',
    equipment: 'Barbell',
    difficulty: 'intermediate',
    movement: 'curl',
    strains: ['Wrists', 'Core/Back'],
    instructions: [
      'Hold the bar shoulder-wide, with your palms forward. Keep your elbows at your sides.',
      'Curl the bar up to your chest. Keep your wrists straight.',
      'Lower it slowly until your arms are long. If you have to swing, take less weight.',
    ],
  },
  'dumbbell-curl': {
    name: 'Dumbbell Curl',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Hold a dumbbell in each hand, palms forward. Keep your elbows close to your sides.',
      'Curl both dumbbells up to your shoulders. Only your forearms move.',
      'Lower them slowly until your arms are long. Breathe out on the way up.',
    ],
  },
  'curl-machine': {
    name: 'Machine Curl',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Set the seat so that your upper arms rest on the pad. Take the handles with your palms up.',
      'Curl the handles towards your shoulders. Your elbows stay on the pad.',
      'Lower them slowly until your arms are almost straight.',
    ],
  },
  'cable-curl': {
    name: 'Cable Curl',
    equipment: 'Cable',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Set the pulley to the lowest position. Take the bar with your palms up and step back.',
      'Curl the bar to your chest, elbows at your sides. Stand still.',
      'Lower it slowly until your arms are long. Keep a little tension on the cable.',
    ],
  },
  'band-curl': {
    name: 'Band Curl',
    equipment: 'Band',
    difficulty: 'beginner',
    movement: 'curl',
    strains: ['Wrists'],
    instructions: [
      'Stand on the middle of the band with both feet. Hold an end in each hand, palms forward.',
      'Curl your hands up to your shoulders. Your elbows stay at your sides.',
      'Lower them slowly against the pull of the band. Stand wider to make it harder.',
    ],
  },
  'towel-curl': {
    name: 'Towel Curl',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'curl',
    isPerSide: true,
    strains: ['Wrists'],
    instructions: [
      'Sit tall on a chair, a long towel under one foot. Hold both ends in the hand on that side.',
      'Curl your hand up while your leg pushes down gently. Your own leg is the weight.',
      'Let your leg pull the hand down slowly. Finish one side, then change over.',
    ],
  },
});

export const triceps = defineExercises('Triceps', {
  'close-grip-bench-press': {
    name: 'Close-Grip Bench Press',
    equipment: 'Barbell',
    difficulty: 'advanced',
    movement: 'press',
    needsGym: true,
    strains: ['Shoulders', 'Wrists', 'Head', 'Heart'],
    instructions: [
      'Set the safety pins or ask for a helper. Lie down and grip the bar as wide as your shoulders.',
      'Lower it to your lower chest, elbows close. Keep your wrists straight.',
      'Press it up until your arms are straight. Too narrow a grip hurts the wrists.',
    ],
  },
  'overhead-triceps-extension': {
    name: 'Dumbbell Overhead Extension',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'extension',
    strains: ['Shoulders', 'Wrists', 'Core/Back', 'Head'],
    instructions: [
      'Check that the plates are screwed tight. Sit tall and hold one dumbbell above your head.',
      'Both palms lie against the upper plate. Bend your elbows and lower it behind your head.',
      'Keep your elbows pointing forward and your ribs down. Stretch your arms again until they are straight.',
    ],
  },
  'dip-machine': {
    name: 'Machine Triceps Dip',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Sit back and take the handles beside your hips. Keep your shoulders low.',
      'Push the handles down until your arms are straight. Your elbows point backwards.',
      'Let them rise until your elbows are at a right angle.',
    ],
  },
  'triceps-pushdown': {
    name: 'Cable Triceps Pushdown',
    equipment: 'Cable',
    difficulty: 'beginner',
    movement: 'extension',
    strains: ['Wrists'],
    instructions: [
      'Set the pulley high and take the rope or bar. Lean forward a little, elbows at your sides.',
      'Push your hands down until your arms are straight. Only your forearms move.',
      'Let them rise slowly to the height of your chest. Keep your wrists straight.',
    ],
  },
  'band-triceps-extension': {
    name: 'Band Triceps Extension',
    equipment: 'Band',
    difficulty: 'beginner',
    movement: 'extension',
    isPerSide: true,
    strains: ['Wrists'],
    instructions: [
      'Hold the band against your chest with one hand. Take it lower down with the other hand.',
      'Push that hand down until your arm is straight. Your elbow stays at your side.',
      'Come back slowly. Finish one side, then change over.',
    ],
  },
  'close-push-up': {
    name: 'Close Push-Up',
    equipment: 'Bodyweight',
    difficulty: 'intermediate',
    movement: 'press',
    strains: ['Shoulders', 'Wrists', 'Core/Back'],
    instructions: [
      'Start in a push-up position, hands below your shoulders. Put your knees down if you need to.',
      'Lower yourself with your elbows brushing your sides. Keep one straight line from head to hips.',
      'Push up until your arms are straight. Stop before your hips sag.',
    ],
  },
  'counter-triceps-press': {
    name: 'Counter Triceps Press',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'press',
    strains: ['Shoulders', 'Wrists'],
    instructions: [
      'Use a counter or table that cannot slide. Lean on it, your hands as wide as your shoulders.',
      'Step back until your body is one straight line. Bend your elbows and let them brush your sides.',
      'Push back until your arms are straight. The further back your feet, the harder it is.',
    ],
  },
});
