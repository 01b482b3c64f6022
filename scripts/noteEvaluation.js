/** Lets every file of a feature note when it is evaluated, for the journey that watches what opening the app costs. */
module.exports = ({ template }) => {
  const note = template.statement('(globalThis.evaluatedFiles ??= []).push(FILE);');
  return {
    visitor: {
      Program(program, { filename = '' }) {
        const [, file] = filename.match(/src\/features\/(.*)\.tsx?$/) ?? [];
        if (file) program.unshiftContainer('body', note({ FILE: { type: 'StringLiteral', value: file } }));
      },
    },
  };
};
