export { qisqaSana } from "@/domain/core/sana";
