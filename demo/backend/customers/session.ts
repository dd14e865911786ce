import type { Customer, World } from "../world";

export const customerByPhone = (world: World, phone: string): Customer | undefined =>
  world.customers.find((customer) => customer.phone === phone.replace(/\D/g, "").slice(-10));

/** Opens a session of the shop: its token, and the back-end route to take. */
export function signIn(customer: Customer): { ectoken: string; env: string } {
  const token = crypto.randomUUID();
  customer.tokens.push(token);
  return { ectoken: token, env: "idc" };
}

export const phoneOf = (world: World, customer: string | undefined): string =>
  world.customers.find(({ id }) => id === customer)?.phone ?? "";
