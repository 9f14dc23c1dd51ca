/** Rules, limits and cut-off times, beside an information sign. */
export { PolicyNote } from '../billsload/PolicyNote';
