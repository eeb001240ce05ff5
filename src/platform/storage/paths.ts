/** The steps of a path inside the app's folder; one that leads out of it is refused. */
export function pathSteps(path: string) {
  const steps = path.split('/').filter(Boolean);
  if (!steps.length || steps.some(step => step === '..' || step === '.' || /[\\\0]/.test(step))) {
    throw new Error(`No path inside the documents folder: ${path}`);
  }
  return steps;
}
