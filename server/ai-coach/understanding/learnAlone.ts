// Writes what is learnt to where this process was started from. Learning takes much memory, of which a process hardly gives any
// back: so this one does nothing else.
import { readExamples, readTellings } from './examples';
import { trainModel } from './learn';
import { toBytes } from './lists';

process.stdout.write(toBytes(trainModel(readExamples(), readTellings())));
