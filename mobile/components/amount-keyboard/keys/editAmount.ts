import type { KeyboardRequest } from '../keyboardRequest';
import type { TypedAmount } from '../typing/typedAmount';

/** Changes the amount by one of the functions of `typedAmount`. It never changes itself. */
export type EditAmount = (edit: (amount: TypedAmount, request: KeyboardRequest) => TypedAmount) => void;
