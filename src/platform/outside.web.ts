/** The browser has neither WeChat nor Apple to ask: the simulated home answers in their place. */
export async function askOutside<T>(path: string, question: object) {
  const answer = await fetch(`/outside/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(question),
  });
  if (!answer.ok) throw new Error(`${path} answered ${answer.status}`);
  return (await answer.json()) as T;
}
