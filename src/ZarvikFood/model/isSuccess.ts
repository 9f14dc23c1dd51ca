/** Whether a mutation has succeeded. Its `status` can be a number or a string. */
export const isSuccess = ({ status }: { status: number | string }) => Number(status) === 200;
