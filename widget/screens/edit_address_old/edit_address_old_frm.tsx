/*
 * Starts the address form for manual entry with the parameters of its window.
 */
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/edit_address";
import { showEditForm } from "../../shop/addresses/form/AddressForm";

showEditForm({ source: "manual", t }, app.params("edit_address_old_win"));
