import dayjs from 'dayjs';

/** What stands in the field while a date is typed: "03282008" as "03/28/2008". */
export function typedDate(text: string): string {
  const digits = text.replace(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
}

/** "03/28/2008" as "2008-03-28"; undefined until it is a day that exists. */
export function dateAnswer(typed: string): string | undefined {
  const [month, day, year] = typed.split('/');
  const answer = `${year}-${month}-${day}`;
  return year?.length === 4 && dayjs(answer).format('YYYY-MM-DD') === answer ? answer : undefined;
}
