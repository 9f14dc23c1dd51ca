export { PolicyNote } from '../billsload/PolicyNote';
